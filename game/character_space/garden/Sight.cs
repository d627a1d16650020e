namespace Orlenta.CharacterSpace.Garden;

/// <summary>Knows what the toys and trees of the garden hide, so that no friend and no small thing gets lost behind them.</summary>
public sealed class Sight : Component
{
    // What must show, with a little to spare: shapes are coarse.
    const float Half = 0.55f;

    // From one to the next.
    const float FriendWidth = 170, PropWidth = 70;

    const float FaceHeight = 175;

    // A toy that covers this place below his feet isn't one that he only stands before.
    const float BelowFeet = 24;

    // Things are looked at in the beginning: later a friend may sit on a toy, or be away with it.
    readonly Dictionary<SceneObject, Silhouette> shapes = [];

    readonly List<(Silhouette Shape, Vector2 Place)> before = [];

    static BackGroundMoving Garden => BackGroundMoving.Instance;

    /// <summary>The first line from this one on where a friend or a small thing can stay; nothing hides the ground itself.</summary>
    public GroundLine LineFor(SceneObject thing, float x, GroundLine from) =>
        Garden.Lines.FirstOrDefault(line => line.Height <= from.Height && CanStay(thing, x, line)) ?? Garden.Ground;

    /// <summary>
    /// Whether enough of it shows there. A friend also shows his face, and doesn't look as if he played with a toy.
    /// </summary>
    public bool CanStay(SceneObject thing, float x, GroundLine line)
    {
        if (!Shows(thing, x, line)) return false;
        var feet = new Vector2(x, line.Height);
        return !IsFriend(thing) || !(IsCovered(feet + Vector2.UnitY * FaceHeight * line.FriendScale) || IsOnToy(feet));
    }

    /// <summary>Whether at least half of it shows there.</summary>
    public bool Shows(SceneObject thing, float x, GroundLine line)
    {
        var (foot, scale) = (new Vector2(x, line.Height), IsFriend(thing) ? line.FriendScale : 1);
        var shape = ShapeOf(thing);
        FindBefore(line, thing, Rect.Between(foot + shape.Bounds.Min * scale, foot + shape.Bounds.Max * scale));
        if (before.Count == 0) return true;
        var hidden = 0;
        foreach (var place in shape.Places)
            if (IsCovered(foot + place * scale)) hidden++;
        return hidden <= shape.Places.Count * (1 - Half);
    }

    /// <summary>The nearest place where it stands beside the others of its kind and inside the garden.</summary>
    public float FreeX(SceneObject thing, float x, GroundLine line)
    {
        const float Step = 20, Farthest = 2 * FriendWidth;
        for (var aside = 0f; aside <= Farthest; aside += Step)
            foreach (var place in (float[])[x - aside, x + aside])
                if (IsFree(thing, new(place, line.Height)) && Shows(thing, place, line)) return place;
        return x;
    }

    protected override void Start()
    {
        foreach (var thing in Garden.Content.Children)
        {
            if (IsFriend(thing)) continue;
            var shape = shapes[thing] = new(thing);
            // Beside a crown or a bush a finger reaches what is seen there.
            if (thing.Get<Button>() != null) thing.Need<Graphic>().CatchesIn = shape;
        }
    }

    static bool IsFriend(SceneObject thing) => thing.Get<GardenFriend>() != null;

    bool IsFree(SceneObject thing, Vector2 place)
    {
        // Who walks by will soon be gone.
        var (others, width) = IsFriend(thing) ? (World.All<IdleLife>().Where(it => !it.IsWalking).Select(it => it.Object), FriendWidth)
            : (World.All<GardenProp>().Select(it => it.Object), PropWidth);
        var isInside = place.X >= width / 2 && place.X <= Garden.Content.Size.X - width / 2;
        return isInside && others.All(other => other == thing || Vector2.Abs(Garden.Content.FromStage(other.StagePlace) - place) is var way
            && (way.X >= width || way.Y >= ShapeOf(thing).Bounds.Height / 2));
    }

    bool IsOnToy(Vector2 feet)
    {
        foreach (var thing in Garden.Content.Children)
            if (thing.Get<GardenActivity>() != null && shapes.TryGetValue(thing, out var shape)
                && shape.Covers(feet - thing.Place - Vector2.UnitY * BelowFeet)) return true;
        return false;
    }

    // Friends don't count: they come and go.
    void FindBefore(GroundLine line, SceneObject thing, Rect bounds)
    {
        before.Clear();
        for (var i = line.Object.Index + 1; i < Garden.Content.Children.Count; i++)
        {
            var (other, place) = (Garden.Content.Children[i], Garden.Content.Children[i].Place);
            if (other == thing || IsFriend(other) || !shapes.TryGetValue(other, out var its)) continue;
            if (Rect.Between(its.Bounds.Min + place, its.Bounds.Max + place).Overlaps(bounds)) before.Add((its, place));
        }
    }

    bool IsCovered(Vector2 point)
    {
        foreach (var (shape, place) in before)
            if (shape.Covers(point - place)) return true;
        return false;
    }

    Silhouette ShapeOf(SceneObject thing) =>
        shapes.TryGetValue(thing, out var shape) ? shape : shapes[thing] = new Silhouette(thing);
}
