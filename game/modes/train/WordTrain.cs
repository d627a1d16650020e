namespace Orlenta.Modes.Train;

/// <summary>An engine and a wagon for each letter. Everything on it moves exactly while the train does.</summary>
public sealed class WordTrain : Component
{
    public const float EntrySeconds = 6;

    const float WaitingX = 1500, StationX = 90, GoneX = -1200, DepartureSeconds = 4;
    const float BigWheelRadius = 39, WheelRadius = 27, CrankRadius = 11;

    // After the driver has begun to reach for the ring.
    const float WhistleDelay = 0.5f, SteamDelay = 2;

    float lastX;
    Vector2 axle;

    public Wagon[] Wagons { get; set; } = [];
    public SceneObject[] Wheels { get; set; } = [];
    public SceneObject[] BigWheels { get; set; } = [];

    /// <summary>Goes round with the big wheels, and stays level.</summary>
    public SceneObject Rod { get; set; } = null!;

    /// <summary>The engine and its driver, above the wheels.</summary>
    public Animator Body { get; set; } = null!;
    public Animator Chain { get; set; } = null!;

    public Source Sound { get; set; } = null!;
    public Clip Train_Whistle_Long { get; set; } = null!;
    public Clip Train_Whistle_Short { get; set; } = null!;
    public Clip TrainSteam_Long_Loop { get; set; } = null!;

    public void Load(string word)
    {
        foreach (var (i, wagon) in Wagons.Index()) wagon.Ask(word[i]);
    }

    public Tween DriveIn()
    {
        Object.Anchored = Object.Anchored.WithX(lastX = WaitingX);
        Sound.PlayOnce(Train_Whistle_Long);
        Sound.PlayOnce(TrainSteam_Long_Loop);
        return Object.Move(Anchored.X, StationX, EntrySeconds).Ease(Ease.QuadOut);
    }

    /// <summary>Its chain is pulled.</summary>
    public void Whistle()
    {
        Chain.Play("Pulled", 0);
        After(WhistleDelay, () => Sound.PlayOnce(Train_Whistle_Short));
        After(SteamDelay, () => Sound.PlayOnce(TrainSteam_Long_Loop));
    }

    public Tween DriveOff() => Object.Move(Anchored.X, GoneX, DepartureSeconds).Ease(Ease.SineIn);

    protected override void Wake() => axle = Rod.Place;

    protected override void Frame()
    {
        var way = Object.Anchored.X - lastX;
        lastX += way;
        Body.Play(way == 0 ? "Stand" : "Drive");
        foreach (var wagon in Wagons) wagon.Ride(way != 0);
        Turn(BigWheels, way / BigWheelRadius);
        Turn(Wheels, way / WheelRadius);
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(BigWheels[0].Turn));
        Rod.Place = axle + new Vector2(sin, -cos) * CrankRadius;
    }

    static void Turn(SceneObject[] wheels, float way)
    {
        foreach (var wheel in wheels) wheel.Turn = (wheel.Turn - float.RadiansToDegrees(way)) % 360;
    }
}
