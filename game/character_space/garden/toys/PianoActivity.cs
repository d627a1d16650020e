namespace Orlenta.CharacterSpace.Garden;

/// <summary>A friend hops along the keys, from the end where he was put down and back to it.</summary>
public sealed class PianoActivity : GardenActivity
{
    const float KeyWidth = 97.5f, HopSeconds = 0.5f;

    // The keys on which the seats stand.
    static readonly int[] firstKeys = [1, 4, 6];

    // How many keys he goes on after each stroke, from the left end and from elsewhere.
    static readonly int[] fromLeft = [0, 1, 1, 1, 0, -1, 0, -1, -1, 0], fromElsewhere = [0, -1, 1, 1, 0, -1, -1, 1, 0, 0];

    int first, key, stroke;
    bool playsOtherTune;
    Bag<Color>? colors;

    /// <summary>Each lights up while it sounds.</summary>
    public SceneObject[] Keys { get; set; } = [];

    /// <summary>Rise from the piano while somebody plays.</summary>
    public SceneObject Notes { get; set; } = null!;

    /// <summary>Over the middle key, and behind the friend.</summary>
    public SceneObject NotePlace { get; set; } = null!;

    /// <summary>Of the notes over the keys.</summary>
    public Color[] NoteColors { get; set; } = [];

    /// <summary>Right before the piano there is no room to stand.</summary>
    public override GroundLine Line => Garden.Ground;

    public override void Hears(string name)
    {
        if (name == "Play_Audio") Strike();
        else base.Hears(name);
    }

    protected override IEnumerator Scene()
    {
        first = key = firstKeys[Array.IndexOf(Seats, Seat)];
        TakeMusic();
        Friend.StartSound(playsOtherTune ? "BgPianoSound1" : "BgPianoSound2");
        playsOtherTune = !playsOtherTune;
        Notes.On = true;
        yield return Acts("Toy_Garden/Zb_Hanging_R");
        for (var pass = 0; pass < 2; pass++)
        {
            stroke = 0;
            yield return Acts("Toy_Garden/Zb_Piano_Jump");
        }
        Friend.StopSound();
        yield return HopOff();
    }

    protected override void Reset() => Notes.On = false;

    void Strike()
    {
        Friend.Says("PianoActivity");
        var lit = Keys[key - 1];
        lit.On = false;
        lit.On = true;
        var note = NotePlace.ShowEffect("piano note", new((key - 4) * KeyWidth, 0));
        note.Color = (colors ??= new(NoteColors)).Draw(World.Random);

        key += (first == 1 ? fromLeft : fromElsewhere)[stroke++];
        Friend.Object.Move(Local.X, (key - first) * KeyWidth / Seat.Scale.X, HopSeconds).Ease(Ease.QuartInOut);
    }
}
