namespace Orlenta.CharacterSpace.Garden;

/// <summary>The garden's sounds, by the names under which code and motions ask for them.</summary>
public sealed class AudioControlNewCC : Singleton<AudioControlNewCC>
{
    Dictionary<string, GardenSound> byName = [];

    public GardenSound[] Sounds { get; set; } = [];

    /// <summary>Plays the garden's tune, and whatever takes its place for a while.</summary>
    public Source Music { get; set; } = null!;

    /// <summary>Null for a name that only moves something.</summary>
    public Clip? Find(string name, GardenFriend? friend = null) => byName.GetValueOrDefault(name)?.Next(friend, World.Random);

    /// <summary>For what belongs to no friend: trees, bushes, toys that are tapped.</summary>
    public void Play(string name)
    {
        if (!byName.ContainsKey(name)) World.Fault($"the garden has no sound \"{name}\"{Spelling.Help(name, byName.Keys)}");
        Get<Source>()!.PlayOnce(Find(name));
    }

    public void StartBackgroundAudioClip() => Music.Play();
    public void StopContentBackgroundMusic() => Music.Stop();

    protected override void Wake()
    {
        base.Wake();
        byName = Sounds.ToDictionary(sound => sound.Name, StringComparer.OrdinalIgnoreCase);
    }
}

/// <summary>A row of that table. Of several clips another one sounds each time.</summary>
public sealed class GardenSound
{
    Bag<Clip>? clips, zibbos, obbis;

    public string Name { get; set; } = "";

    /// <summary>Whoever it is about.</summary>
    public Clip[] Clips { get; set; } = [];

    public Clip[] Zibbo { get; set; } = [];
    public Clip[] Obbi { get; set; } = [];

    internal Clip? Next(GardenFriend? friend, Chance chance) => friend switch
    {
        { IsZibbo: true } when Zibbo.Length > 0 => (zibbos ??= new(Zibbo)).Draw(chance),
        { IsZibbo: false } when Obbi.Length > 0 => (obbis ??= new(Obbi)).Draw(chance),
        _ => Clips.Length > 0 ? (clips ??= new(Clips)).Draw(chance) : null,
    };
}
