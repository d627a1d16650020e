namespace Orlenta.Engine;

// How one particle looks and flies. It is worked out from its number and age when it is drawn, so an unseen effect is free.
// A pair of numbers is a range that each particle draws from; a list is spread evenly over its life.
public sealed partial class Effect
{
    const float SwayRate = 2.4f;

    /// <summary>Particles take them in turn.</summary>
    public Picture[] Pictures { get; set; } = [];

    /// <summary>Shots take them in turn, on top of <see cref="Graphic.Color"/>.</summary>
    public Color[] Colors { get; set; } = [Color.White];

    /// <summary>The middle of the emitter.</summary>
    public Vector2 From { get; set; }

    /// <summary>The size of the emitter: each particle starts somewhere in it.</summary>
    public Vector2 Area { get; set; }

    /// <summary>The size of the area in which each shot as a whole starts.</summary>
    public Vector2 Scatter { get; set; }

    public Vector2 Life { get; set; } = Vector2.One;
    public Vector2 Speed { get; set; }

    /// <summary>A shot fans out evenly between these angles; 90 is up.</summary>
    public Vector2 Direction { get; set; } = new(0, 360);

    public float Gravity { get; set; }

    /// <summary>How quickly the air brakes it, per second.</summary>
    public float Drag { get; set; }

    /// <summary>How far it swings to each side.</summary>
    public float Sway { get; set; }

    /// <summary>1 is the picture's own size.</summary>
    public Vector2 Size { get; set; } = Vector2.One;

    /// <summary>The point of the picture that it grows from and turns about, as a share from the lower left.</summary>
    public Vector2 Pivot { get; set; } = new(0.5f);

    public Vector2 Turn { get; set; }

    /// <summary>Degrees a second.</summary>
    public Vector2 Spin { get; set; }

    /// <summary>Turns a second about its upright axis, as paper falls.</summary>
    public Vector2 Flutter { get; set; }

    /// <summary>The picture's lower end points the way it flies.</summary>
    public bool Aligned { get; set; }

    public float[] Grow { get; set; } = [1];

    /// <summary>Its height alone, on top of <see cref="Grow"/>.</summary>
    public float[] Rise { get; set; } = [1];

    public float[] Fade { get; set; } = [1];

    static float Along(float[] values, float share)
    {
        var at = share * (values.Length - 1);
        return float.Lerp(values[(int)at], values[Math.Min((int)at + 1, values.Length - 1)], at % 1);
    }

    void DrawShot(DrawList list, int shot, float age, Matrix3x2 toObject, float sharpness)
    {
        var start = From + new Dice(-seed, shot).Inside(Scatter);
        var color = Color.FromVector(Color.ToVector() * Colors[shot % Colors.Length].ToVector());
        for (var i = 0; i < Count; i++)
        {
            var number = shot * Count + i;
            var dice = new Dice(seed, number);
            var share = Math.Max(0, age) / dice.Between(Life);
            if (share >= 1) continue;

            var direction = float.Lerp(Direction.X, Direction.Y, (i + dice.Next()) / Count);
            var (way, velocity) = Flight(direction, dice.Between(Speed), age);
            way.X += Sway * MathF.Sin(age * SwayRate + dice.Next() * MathF.Tau);
            var place = start + dice.Inside(Area) + way;
            var size = dice.Between(Size) * Along(Grow, share)
                * new Vector2(MathF.Cos(MathF.Tau * dice.Between(Flutter) * age), -Along(Rise, share));
            var turn = float.DegreesToRadians(dice.Between(Turn) + dice.Between(Spin) * age)
                + (Aligned ? MathF.Atan2(velocity.X, -velocity.Y) : 0);

            var picture = Pictures[number % Pictures.Length];
            var placing = Matrix3x2.CreateTranslation(-picture.Size * Pivot.WithY(1 - Pivot.Y))
                * Matrix3x2.CreateScale(size) * Matrix3x2.CreateRotation(turn) * Matrix3x2.CreateTranslation(place);
            list.Add(picture, placing * toObject, color with { A = color.A * Along(Fade, share) }, scale: sharpness);
        }
    }

    (Vector2 Way, Vector2 Velocity) Flight(float direction, float speed, float age)
    {
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(direction));
        var (thrown, pull) = (new Vector2(cos, sin) * speed, new Vector2(0, -Gravity));
        if (Drag == 0) return (thrown * age + pull * age * age / 2, thrown + pull * age);
        var (falling, left) = (pull / Drag, MathF.Exp(-Drag * age));
        return (falling * age + (thrown - falling) * (1 - left) / Drag, falling + (thrown - falling) * left);
    }
}
