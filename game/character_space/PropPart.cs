namespace Orlenta.CharacterSpace;

/// <summary>A thing with a life of its own, which a tap sets in motion: a character or an animator.</summary>
public sealed class PropPart
{
    public SceneObject Thing { get; set; } = null!;

    /// <summary>Each tap plays the next.</summary>
    public string[] States { get; set; } = [];

    public string? Unknown => Array.Find(States, state => !Knows(state)) is { } state ? $"\"{state}\" of \"{Thing.Name}\"" : null;

    public void Play(int tap)
    {
        if (States.Length == 0) return;
        var state = States[tap % States.Length];
        if (Thing.Get<Character>() is not { } character)
        {
            Thing.Need<Animator>().Play(state, 0);
            return;
        }
        character.Play(state);
        if (character.Idle is { } idle) character.Queue(idle, loop: true);
    }

    bool Knows(string state) => Thing.Get<Character>()?.Knows(state) ?? Thing.Get<Animator>()?.Knows(state) ?? false;
}
