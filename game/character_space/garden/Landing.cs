namespace Orlenta.CharacterSpace.Garden;

/// <summary>Brings a friend who was let go back to one of the garden's lines.</summary>
public sealed class Landing : Component, IContact
{
    const float FallingGravity = 1.5f, SettleSeconds = 0.3f;

    // A throw beyond the first speed flies with the second one, in world units a second.
    static readonly (float Most, float Instead) usual = (10, 7), far = (4, 3);

    // At the house and the drawing board he always comes down to the ground.
    static readonly (float Left, float Right)[] open = [(float.MinValue, 320), (5000, 5600)];

    static BackGroundMoving Garden => BackGroundMoving.Instance;

    GardenFriend Friend => Get<GardenFriend>()!;
    Body Body => Get<Body>()!;

    // While he is carried he is no part of the lawn, so his own place doesn't tell.
    float X => Garden.Content.FromStage(Object.StagePlace).X;

    public void Throw(Vector2 speed)
    {
        speed = Held(speed, usual);
        if (Object.Anchored.Y > Garden.Lines[0].Height) speed = Held(speed, far);
        Fall(speed);
    }

    /// <summary>He settles on the next line below, or falls where there is none.</summary>
    public void Drop()
    {
        if (LineBelow() == Garden.Ground) Fall(Vector2.Zero);
        else SettleOn(LineBelow());
    }

    public void Stop() => Body.Rest();

    public void OnContact(HitBox solid)
    {
        if (solid.Get<GroundLine>() is not { } line) return;
        if (LineFrom(line) == line) Land(line);
        else Fall(Vector2.Zero);
    }

    /// <summary>While he is in the air, his shadow lies where he will land.</summary>
    public void PlaceShadow()
    {
        var line = Friend.CurrentStatus is Status.Carried or Status.Falling ? LineBelow()
            : Object.Parent == Garden.Content ? Friend.Activity?.Line : null;
        var depth = line == null ? 0 : Object.Anchored.Y - line.Height;
        Friend.Shadow.Anchored = Friend.Shadow.Anchored.WithY(-Math.Max(depth, 0) / Object.Scale.Y);
    }

    protected override void Frame() => PlaceShadow();

    static Vector2 Held(Vector2 speed, (float Most, float Instead) limit) =>
        speed.Length() > limit.Most ? Vector2.Normalize(speed) * limit.Instead : speed;

    GroundLine LineBelow() => LineFrom(Garden.LineBelow(Object.Anchored.Y));

    GroundLine LineFrom(GroundLine line) => Array.Exists(open, part => X >= part.Left && X <= part.Right)
        ? Garden.Ground : Garden.Sight.LineFor(Object, X, line);

    void Fall(Vector2 speed)
    {
        var highest = LineBelow();
        foreach (var line in Garden.Lines) line.IsSolid = line.Height <= highest.Height;
        Object.Anchored = Object.Anchored.WithY(Math.Max(Object.Anchored.Y, Garden.Ground.Height + 1));
        Object.Scale = new(highest.FriendScale);
        (Body.Speed, Body.Gravity) = (speed, FallingGravity);
    }

    void SettleOn(GroundLine line)
    {
        Object.ScaleTo(line.FriendScale, SettleSeconds).Ease(Ease.Linear);
        Object.Move(Anchored.Y, line.Height, SettleSeconds).Ease(Ease.QuadIn).OnEnd(() => Land(line));
    }

    void Land(GroundLine line)
    {
        Body.Rest();
        foreach (var other in Garden.Lines) other.IsSolid = false;
        line.Take(Object);
        (Object.Anchored, Object.Scale) = (Object.Anchored.WithY(line.Height), new(line.FriendScale));
        Garden.InHand = null;
        Friend.Rest("Toy_Garden/Zb_Hanging_R");
        // Who comes down on the other friend steps aside.
        Get<IdleLife>()!.StepAside();
    }
}
