namespace Orlenta.Modes.Eggs;

/// <summary>Three eggs, hats or boxes. The same creature would come out of each.</summary>
public sealed class PieceSet : Component
{
    const float EntersApart = 0.25f, LeavesApart = 0.1f;

    WordPiece[] pieces = [];

    /// <summary>The role of who hides in them.</summary>
    public string Creature { get; set; } = "";

    /// <summary>How often they come from left to right, and not in any order.</summary>
    public float ComesInRow { get; set; }

    /// <summary>The piece with the word that is asked for.</summary>
    public WordPiece Answer { get; private set; } = null!;

    PieceSounds Sounds => Object.Above<EggAndDinoMode_GamePlay>()!.Sounds;

    public void Show(string word, string[] others, Func<string, string> inLetterStyle)
    {
        pieces = [.. Object.Below<WordPiece>(alsoOff: true)];
        var mixed = World.Random.Mixed(pieces);
        foreach (var (piece, shown) in mixed.Zip(others.Prepend(word))) piece.WordName.Value = inLetterStyle(shown);
        Answer = mixed[0];
    }

    /// <summary>Ends when the last one has landed.</summary>
    public IEnumerator Enter()
    {
        if (World.Random.Range(0f, 1) >= ComesInRow) World.Random.Shuffle(pieces);
        foreach (var piece in pieces)
        {
            piece.Enter();
            Sounds.Play(Sounds.EnterObjectSound);
            yield return new Wait(EntersApart);
        }
        yield return new Wait(WordPiece.EntrySeconds - EntersApart);
    }

    public void Calm()
    {
        foreach (var piece in pieces) piece.Calm();
    }

    /// <summary>Ends when nothing is left of them.</summary>
    public IEnumerator Leave()
    {
        World.Random.Shuffle(pieces);
        foreach (var piece in pieces)
        {
            piece.Leave();
            Sounds.Play(Sounds.EnterObjectSound);
            yield return new Wait(LeavesApart);
        }
        yield return new Wait(WordPiece.ExitSeconds - LeavesApart);
        Object.Destroy();
    }
}
