using Orlenta.WordGame;

namespace Orlenta.Modes.MemoryCards;

/// <summary>The floating board with its six cards and, above them, a mark for each board of the level.</summary>
public sealed class MemoryBoard : Component
{
    const float CardsApart = 0.1f, PanelSeconds = 0.3f, MomentBeforeMarkLights = 0.85f;

    int boardsDealt;

    /// <summary>Holds the cards in reading order, and shakes under a wrong pair.</summary>
    public SceneObject MemoryCardPanel { get; set; } = null!;

    public SceneObject CompleteCountPanel { get; set; } = null!;
    public Animator[] Marks { get; set; } = [];

    public Color[] WordColors { get; set; } = [];

    /// <summary>The two patterns of the cards, which take turns from board to board.</summary>
    public Picture[] Faces { get; set; } = [];

    public Picture[] Backs { get; set; } = [];
    public Picture MatchedFace { get; set; } = null!;

    /// <summary>Behind the board.</summary>
    public SceneObject Particles { get; set; } = null!;

    public Source Sound { get; set; } = null!;
    public Clip MemoryCardApear { get; set; } = null!;
    public Clip BoardParticleSound { get; set; } = null!;
    public Clip levelCompleteSound { get; set; } = null!;

    public MemoryCard[] Cards { get; private set; } = [];

    public bool IsSolved => Array.TrueForAll(Cards, card => card.IsMatched);

    /// <summary>Two cards for each word, in mixed places. Both have the word's own colour.</summary>
    public void Deal(IEnumerable<string> words)
    {
        var pairs = words.Zip(World.Random.Mixed(WordColors)).ToArray();
        var dealt = World.Random.Mixed(pairs.Concat(pairs));

        var pattern = boardsDealt++ % Faces.Length;
        foreach (var (card, (word, color)) in Cards.Zip(dealt)) card.Fill(word, color, Faces[pattern], Backs[pattern]);
    }

    public IEnumerator BringCards()
    {
        foreach (var card in Cards)
        {
            card.Appear();
            Sound.PlayOnce(MemoryCardApear);
            yield return new Wait(CardsApart);
        }
    }

    public IEnumerator TakeCards()
    {
        foreach (var card in Cards)
        {
            card.Vanish();
            Sound.PlayOnce(MemoryCardApear);
            yield return new Wait(CardsApart);
        }
    }

    public void Shake() => MemoryCardPanel.Shake(Jolted.Place, new(20, 0), 0.5f, vibrations: 15, randomness: 20);

    public void Sparkle()
    {
        Particles.ShowEffect("board_particles_big");
        Sound.PlayOnce(BoardParticleSound);
    }

    public void ShowMark(int board)
    {
        Sound.PlayOnce(levelCompleteSound);
        Marks[board].Play("Light", MomentBeforeMarkLights);
    }

    public void ClearMarks() => CompleteCountPanel.ScaleTo(0, PanelSeconds).Ease(Ease.BackIn).OnEnd(() =>
    {
        foreach (var mark in Marks) mark.Play("Dark");
        CompleteCountPanel.ScaleTo(1, PanelSeconds).Ease(Ease.BackOut);
    });

    protected override void Wake() => Cards = [.. MemoryCardPanel.Children.Select(child => child.Need<MemoryCard>())];
}
