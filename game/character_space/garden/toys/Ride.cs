namespace Orlenta.CharacterSpace.Garden;

/// <summary>A ride through the garden: the vehicle stays in the view, and the garden passes behind it.</summary>
public abstract class Ride : GardenActivity
{
    const float SetOffSeconds = 0.8f, SecondsToPuff = 0.5f, PuffSeconds = 0.3f, SecondsToInput = 1;

    Vector2 home;
    float lastX;

    /// <summary>Everything that drives, with the seat.</summary>
    public SceneObject Vehicle { get; set; } = null!;

    public SceneObject[] Wheels { get; set; } = [];
    public float Seconds { get; set; }

    /// <summary>Where in the garden it ends, if the garden is that long.</summary>
    public float EndX { get; set; }

    /// <summary>Nothing else is to be pressed for this time; it ends with the ride, if not before.</summary>
    public float GateSeconds { get; set; }

    public override bool IsactivityFree => base.IsactivityFree && Garden.Ride == null;

    /// <summary>What the friend does on the way, for as long as it takes.</summary>
    protected abstract IEnumerator Drive();

    protected sealed override IEnumerator Scene()
    {
        GameController.Instance.DisableInputForDelay(GateSeconds);
        Garden.Ride = this;
        Garden.EnableDisbaleScrollHandle(false);
        (home, lastX) = (Vehicle.Anchored, Garden.ViewX);
        Vehicle.SetParent(Garden.Viewport);
        Vehicle.Move(Local.X, 0, SetOffSeconds).Ease(Ease.SineInOut);

        var driving = StartRoutine(Drive());
        yield return new Wait(SetOffSeconds);
        yield return Garden.ScrollTo(EndX - Garden.Viewport.Size.X / 2, Seconds).Ease(Ease.SineInOut);
        driving.Stop();
        Friend.StopSound();
        Park();
        yield return JumpOff();
    }

    protected override void Reset()
    {
        if (Vehicle.Parent == Garden.Viewport) Park();
        Garden.Content.StopMoves();
        Garden.EnableDisbaleScrollHandle(true);
        StartRoutine(ComeHome());
    }

    protected override void Frame()
    {
        if (Garden.Ride != this) return;
        var way = Garden.ViewX - lastX;
        lastX = Garden.ViewX;
        foreach (var wheel in Wheels) wheel.Turn -= float.RadiansToDegrees(way / (wheel.Size.X / 2));
    }

    // Before whatever else stands there, behind the friend who jumps off.
    void Park()
    {
        Vehicle.SetParent(Garden.Content);
        Vehicle.Index = Line.Object.Index;
    }

    // It goes in a puff, and stands in its old place again.
    IEnumerator ComeHome()
    {
        yield return new Wait(SecondsToPuff);
        var puff = Garden.Content.ShowEffect("CarParticle", Vehicle.Place + new Vector2(0, Vehicle.Size.Y / 2));
        puff.Object.Index = Vehicle.Index + 1;
        Sounds.Play("Car_Change");
        yield return new Wait(PuffSeconds);
        Vehicle.SetParent(Object);
        // The toy still swelled under the friend when they set off.
        (Vehicle.Anchored, Vehicle.Scale) = (home, Vector2.One);
        Garden.Ride = null;
        yield return new Wait(SecondsToInput);
        // The next ride may have begun.
        if (Garden.Ride == null) GameController.Instance.EnableInput();
    }
}
