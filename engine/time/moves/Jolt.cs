namespace Orlenta.Engine;

/// <summary>The part of an object that a punch or shake moves.</summary>
public enum Jolted { Place, Scale, Turn }

/// <summary>A punch, shake or stretch. It lies on top of whatever else moves the object, and ends at zero.</summary>
sealed class Jolt(SceneObject thing, Jolted what, float seconds, Func<float, Vector2> at) : Tween(thing, seconds)
{
    private protected override void Show(float share, int round)
    {
        var by = share < 1 ? at(share) : Vector2.Zero;
        Object.World.Moves.AddJolt(Object, what switch
        {
            Jolted.Place => new Offset(by, default, 0),
            Jolted.Scale => new Offset(default, by, 0),
            _ => new Offset(default, default, by.X),
        });
    }
}
