namespace Orlenta.CharacterSpace.Garden;

/// <summary>Lets a tree, a bush or another thing of the garden move and sound. Its button calls <c>Answer</c>.</summary>
public sealed class AnswersTap : Component
{
    int taps;

    public PropPart[] Moves { get; set; } = [];

    /// <summary>In the garden's table of sounds.</summary>
    public string? Sound { get; set; }

    /// <summary>What falls out of it; of several, any.</summary>
    public string[] Effects { get; set; } = [];

    /// <summary>From where, counted from the middle of its lower edge.</summary>
    public Vector2 EffectAt { get; set; }

    protected override string? Missing => Moves.Select(part => part.Unknown).FirstOrDefault(unknown => unknown != null);

    void Answer()
    {
        foreach (var part in Moves) part.Play(taps);
        taps++;
        if (Sound != null) AudioControlNewCC.Instance.Play(Sound);
        if (Effects.Length > 0) Object.ShowEffect(World.Random.Pick(Effects), EffectAt);
    }
}
