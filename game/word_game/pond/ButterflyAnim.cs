namespace Orlenta.WordGame;

/// <summary>The butterfly that comes with each word, rests on the board and leaves when the word is done.</summary>
public sealed class ButterflyAnim : Visitor<ButterflyAnim>
{
    const float OutOfSight = 80, ArrivalSeconds = 3.2f, ExitSeconds = 2.2f, Waver = 26;

    Character? butterfly;

    /// <summary>One butterfly of each colour.</summary>
    public Character[] Kinds { get; set; } = [];

    /// <summary>Where it may settle, from the middle of the raft. It comes from the side on which its seat lies.</summary>
    public Vector2[] Seats { get; set; } = [];

    public void FlyIn(SceneObject raft)
    {
        Vanish();
        Perch = raft;
        KeepToPerch();
        var seat = World.Random.Pick(Seats);
        butterfly = World.Random.Pick(Kinds);
        (butterfly.Object.On, butterfly.Object.Place) = (true, Beyond(seat.X, World.Random.Range(-60f, 220f)));
        Fly(seat, ArrivalSeconds).Ease(Ease.SineOut).OnEnd(() =>
        {
            butterfly.Play("isSlowFly", loop: true);
            butterfly.Object.TurnTo(-MathF.CopySign(18, seat.X), 0.5f).Ease(Ease.SineInOut);
        });
    }

    /// <summary>Sends it off.</summary>
    public void setVal()
    {
        if (butterfly == null) return;
        Perch = null;
        Fly(Beyond(butterfly.Object.Place.X, FarCorner.Y), ExitSeconds).Delay(0.5f).Ease(Ease.SineIn).OnEnd(Vanish);
    }

    protected override void Disable() => Vanish();

    Vector2 Beyond(float side, float y) => new(MathF.CopySign(World.StageSize.X / 2 + OutOfSight, side) - Object.StagePlace.X, y);

    Tween Fly(Vector2 to, float seconds)
    {
        var body = butterfly!.Object;
        var from = body.Place;
        body.StopMoves();
        butterfly.Play("isFastFly", loop: true);
        return body.Feed(seconds, share =>
        {
            var swell = MathF.Sin(share * MathF.PI);
            var place = Vector2.Lerp(from, to, share) + new Vector2(0, swell * Waver * (2 + MathF.Sin(share * 5 * MathF.PI)));
            var step = place - body.Place;
            body.Place = place;
            if (step.LengthSquared() < 0.01f) return;
            // Its head is at the top of its picture.
            var heading = float.RadiansToDegrees(MathF.Atan2(step.Y, step.X)) - 90;
            body.Turn += MathF.IEEERemainder(heading - body.Turn, 360) / 5;
        });
    }

    void Vanish()
    {
        if (butterfly == null) return;
        butterfly.Object.StopMoves();
        butterfly.Object.On = false;
        (butterfly, Perch) = (null, null);
    }
}
