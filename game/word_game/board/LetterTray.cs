namespace Orlenta.WordGame;

/// <summary>The tray at the window's lower edge, with the tiles a child may choose from.</summary>
public sealed class LetterTray : Component
{
    // From the lower edge of the window.
    const float RaisedY = 40, LoweredY = -100;
    const float SlideSeconds = 0.5f;

    readonly List<LetterTile> tiles = [];

    public SceneObject Panel { get; set; } = null!;

    /// <summary>From the middle of one tile to that of the next.</summary>
    public float Spacing { get; set; } = 124;

    /// <summary>It fades away before it is lowered.</summary>
    public bool Fades { get; set; } = true;

    /// <summary>From left to right, the used ones too.</summary>
    public IReadOnlyList<LetterTile> Tiles => tiles;

    public void Lay(IEnumerable<(char Letter, ImageColor Color)> letters)
    {
        Clear();
        foreach (var (letter, color) in letters)
        {
            var earlier = tiles.Count(tile => tile.Letter[0] == letter);
            var name = earlier == 0 ? $"{letter}" : $"{letter}{earlier - 1}";
            tiles.Add(World.Template("Prefab/Gameplay/Tile", Panel, name).Need<LetterTile>());
            tiles[^1].Show(letter.ToString(), color);
        }
        Arrange();
    }

    /// <summary>Lays the letters in mixed order, each in its own colour unless another tile has taken that.</summary>
    public void LayMixed(string letters)
    {
        var free = Enum.GetValues<ImageColor>().ToList();
        Lay(World.Random.Mixed(letters).Select(letter =>
        {
            var color = CharacterImages.GetImageData(letter) is { } own && free.Contains(own) ? own : World.Random.Pick(free);
            free.Remove(color);
            return (letter, color);
        }));
    }

    public void Clear()
    {
        // After a change of vowels the old tiles are still in view, so a copy takes them away.
        if (Object.Anchored.Y > LoweredY)
        {
            var leaving = Object.Copy(Object.Parent, "Leaving");
            leaving.Move(Anchored.Y, LoweredY, SlideSeconds).Ease(Ease.BackIn).OnEnd(() => leaving.Destroy());
        }
        Panel.DestroyChildren();
        tiles.Clear();
        Object.StopMoves();
        (Object.Anchored, Object.Need<Group>().Alpha) = (Object.Anchored.WithY(LoweredY), 1);
    }

    /// <summary>The first tile with that letter that is still there.</summary>
    public LetterTile? Find(string letter) => tiles.Find(tile => !tile.IsUsed && tile.Letter == letter);

    public void PutInMiddle(LetterTile tile)
    {
        tiles.Remove(tile);
        tiles.Insert(tiles.Count / 2, tile);
        Arrange();
    }

    public void Raise() => Object.Move(Anchored.Y, RaisedY, SlideSeconds).Ease(Ease.BackOut);

    public void Lower()
    {
        if (Fades) Object.Fade(0, SlideSeconds).Ease(Ease.Linear);
        Object.Move(Anchored.Y, LoweredY, SlideSeconds).Delay(Fades ? SlideSeconds : 0).Ease(Ease.BackIn);
    }

    void Arrange()
    {
        for (var i = 0; i < tiles.Count; i++) tiles[i].Object.Place = new((i - (tiles.Count - 1) / 2f) * Spacing, 0);
    }
}
