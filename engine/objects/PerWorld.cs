namespace Orlenta.Engine;

/// <summary>A static field that every world has for itself. A destroyed object in it reads as none.</summary>
public sealed class PerWorld<T>(Func<T> first)
{
    public PerWorld(T first = default!) : this(() => first) { }

    public T Value
    {
        get => Slot.Value is Living { IsDestroyed: true } ? default! : Slot.Value;
        set => Slot.Value = value;
    }

    Holder Slot
    {
        get
        {
            var statics = World.Current.Statics;
            if (!statics.TryGetValue(this, out var slot)) statics[this] = slot = new Holder { Value = first() };
            return (Holder)slot;
        }
    }

    sealed class Holder
    {
        public required T Value;
    }
}
