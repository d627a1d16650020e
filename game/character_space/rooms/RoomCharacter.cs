namespace Orlenta.CharacterSpace.Rooms;

/// <summary>
/// Whoever lives in the house. The screen file says how they answer a tap, what they do now and then while left alone, and what
/// is heard with it. After anything they do, they stand about again.
/// </summary>
public sealed class RoomCharacter : Component
{
    int taps, pause, rests;
    Bag<RoomTurn>? mixed;

    public Character Figure { get; set; } = null!;
    public string Idle { get; set; } = "Idle";

    /// <summary>Answers to a tap, in turn.</summary>
    public RoomTurn[] Taps { get; set; } = [];

    /// <summary>The answers come in any order.</summary>
    public bool Surprises { get; set; }

    /// <summary>What interrupts their standing about, in turn.</summary>
    public RoomTurn[] Pauses { get; set; } = [];

    /// <summary>The same while visiting another room.</summary>
    public RoomTurn[] GuestPauses { get; set; } = [];

    /// <summary>Lines and noises, by the name of the animation that begins or of an event in one.</summary>
    public RoomSound[] Sounds { get; set; } = [];

    public bool IsGuest
    {
        get;
        set
        {
            field = value;
            StartOver();
        }
    }

    protected override string? Missing =>
        Taps.Concat(Pauses).Concat(GuestPauses).SelectMany(turn => turn.Acts).Append(Idle)
            .FirstOrDefault(name => !Figure.Knows(name)) is { } unknown ? $"an animation \"{unknown}\" of {Figure.Role}" : null;

    /// <summary>Does one thing after the other, once. A routine can wait for the last.</summary>
    public Entry? Acts(params IReadOnlyList<string> animations)
    {
        var last = Figure.Play(animations[0]);
        foreach (var animation in animations.Skip(1)) last = Figure.Queue(animation);
        Figure.Queue(Idle, loop: true);
        return last;
    }

    public Entry? AnswersTap() =>
        Acts((Surprises ? (mixed ??= new(Taps)).Draw(World.Random) : Taps[taps++ % Taps.Length]).Acts);

    public void Rest()
    {
        if (Figure.Current?.Name != Idle) Figure.Play(Idle, loop: true);
    }

    /// <summary>Begins anew with what they do while left alone.</summary>
    public void StartOver() => (pause, rests) = (0, -1);

    protected override void Wake()
    {
        StartOver();
        Figure.Started += entry =>
        {
            // An event of the same name tells the moment more exactly.
            if (!entry.HasEvent(entry.Name)) Sound(entry.Name, isLine: true);
        };
        Figure.Event += (_, name) => Sound(name, isLine: false);
        Figure.Completed += entry =>
        {
            if (entry.Name == Idle) TakePause();
        };
        Rest();
    }

    void Tell() => (ZibboRoomAnimations.Instance.PresentRoom as SideRoom)?.OnChacterButtonClick(this);

    void Sound(string name, bool isLine)
    {
        if (Array.Find(Sounds, sound => sound.Name == name)?.Next() is not { } clip) return;
        if (isLine) ZibboRoomRewamp.Voice.Play(clip);
        else ZibboRoomRewamp.Voice.PlayOnce(clip);
    }

    void TakePause()
    {
        var pauses = IsGuest ? GuestPauses : Pauses;
        rests++;
        if (pauses.Length == 0 || rests < pauses[pause].After || !ZibboRoomRewamp.Instance.ButtonsClickble) return;
        var turn = pauses[pause];
        (pause, rests) = ((pause + 1) % pauses.Length, 0);
        if (turn.Once && turn.WasTaken) return;
        turn.WasTaken = true;
        Acts(turn.Acts);
    }
}

/// <summary>A few animations that follow one another.</summary>
public sealed class RoomTurn
{
    public string[] Acts { get; set; } = [];

    /// <summary>How often they stand about before it.</summary>
    public int After { get; set; }

    /// <summary>Once a visit is enough.</summary>
    public bool Once { get; set; }

    internal bool WasTaken { get; set; }
}

/// <summary>Of several clips each time the next one sounds.</summary>
public sealed class RoomSound
{
    int played;

    public string Name { get; set; } = "";
    public Clip[] Clips { get; set; } = [];

    internal Clip? Next() => Clips.Length > 0 ? Clips[played++ % Clips.Length] : null;
}
