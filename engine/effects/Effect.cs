namespace Orlenta.Engine;

/// <summary>
/// Particles, sent out in shots from the moment it is switched on. Effects on the objects below are its further layers.
/// Parents move it, but neither scale nor turn it.
/// </summary>
public sealed partial class Effect : Graphic
{
    // Looking at effects must not use up the world's chance.
    static readonly PerWorld<int> begun = new();

    double begin;
    float stoppedAt;
    int seed, placedShots;
    Vector2[] shotPlaces = [];

    /// <summary>Particles to a shot.</summary>
    public int Count { get; set; } = 1;

    /// <summary>Seconds between shots; 0 is a single shot.</summary>
    public float Every { get; set; }

    /// <summary>Seconds before the first shot; below 0, it is already under way when it is switched on.</summary>
    public float Delay { get; set; }

    /// <summary>Seconds from the first shot until no more come.</summary>
    public float Lasts { get; set; } = float.PositiveInfinity;

    /// <summary>Particles stay where they were sent out while the effect moves on.</summary>
    public bool Trails { get; set; }

    /// <summary>Its object is destroyed when the last particle of all layers is gone.</summary>
    public bool RemovesItself { get; set; }

    /// <summary>No particle of any layer is left, and none will come.</summary>
    public bool IsOver
    {
        get
        {
            for (var i = 0; i < Object.Children.Count; i++)
                if (Object.Children[i].Get<Effect>() is { IsOn: true, IsOver: false }) return false;
            return Pictures.Length == 0 || Age > LastShotTime + Life.Y;
        }
    }

    protected internal override string? Missing => Colors is [] || Grow is [] || Rise is [] || Fade is []
        ? "something in each of Colors, Grow, Rise and Fade" : null;

    float Age => (float)(World.GameTime - begin) - Delay;
    float LastShotTime => Math.Min(stoppedAt, Every > 0 ? Lasts : 0);
    int NewestShot => ShotAt(Math.Min(Age, LastShotTime));

    /// <summary>No more shots, of any layer; what is in the air lives out its life.</summary>
    public void StopEmission()
    {
        foreach (var layer in Object.Below<Effect>()) layer.stoppedAt = Math.Min(layer.stoppedAt, layer.Age);
    }

    protected override void Enable()
    {
        (begin, stoppedAt, seed, placedShots) = (World.GameTime, float.PositiveInfinity, ++begun.Value, 0);
        if (Trails) shotPlaces = new Vector2[ShotAt(Life.Y) + 2];
    }

    protected override void Frame()
    {
        for (; Trails && placedShots <= NewestShot; placedShots++)
            shotPlaces[placedShots % shotPlaces.Length] = Object.StagePlace;
        if (RemovesItself && IsOver) Object.Destroy();
    }

    protected override void Draw(DrawList list, Rect rect)
    {
        if (Pictures.Length == 0) return;
        var (toStage, shape) = (Object.ToStage, Shape());
        var fromStage = toStage.Inverse();
        var sharpness = Size.Y * (shape * fromStage).Stretch().X;
        for (var shot = Math.Max(0, ShotAt(Age - Life.Y)); shot <= NewestShot; shot++)
        {
            shape.Translation = Trails && shot < placedShots ? shotPlaces[shot % shotPlaces.Length] : toStage.Translation;
            DrawShot(list, shot, Age - shot * Every, shape * fromStage, sharpness);
        }
    }

    int ShotAt(float time) => time < 0 ? -1 : Every > 0 ? (int)(time / Every) : 0;

    // Its own scale and turn, and those of the effects it is a layer of.
    Matrix3x2 Shape() => Matrix3x2.CreateScale(Object.Scale) * Matrix3x2.CreateRotation(float.DegreesToRadians(Object.Turn))
        * (Object.Parent?.Get<Effect>()?.Shape() ?? Matrix3x2.Identity);
}
