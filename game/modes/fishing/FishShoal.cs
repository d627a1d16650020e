namespace Orlenta.Modes.Fishing;

/// <summary>Keeps the sea full: fish with letters in front, dark ones in the distance.</summary>
public sealed class FishShoal : Component
{
    const int MostLetterFish = 6;
    const float LeastPause = 1;

    // Of four fish in a row one carries the asked letter. It comes from the right, like every other one.
    const int AskedTurn = 1;

    // Distant fish keep off the sand.
    const float LowestFarTrack = -70;

    readonly Bag<int> turns = new([AskedTurn, 2, 3, 4]);
    readonly Bag<float> tracks = new([64, -6, -76, -140]);
    Bag<SceneObject>? letterKinds, farKinds;
    double lastFishGenerateTime = double.NegativeInfinity;

    public FishingMode_GamePlay Game { get; set; } = null!;

    /// <summary>They hold the patterns of the fish.</summary>
    public SceneObject LetterKinds { get; set; } = null!;
    public SceneObject FarKinds { get; set; } = null!;

    public SceneObject FishPanel { get; set; } = null!;
    public SceneObject FarPanel { get; set; } = null!;

    public IEnumerable<FishController> Swimming => FishPanel.Children.Select(child => child.Get<FishController>()).OfType<FishController>();

    public void AddFish() => StartRoutine(GenerateFish());

    public void GenerateDarkFish()
    {
        farKinds ??= new([.. FarKinds.Children]);
        var track = tracks.Draw(World.Random);
        Add(farKinds, FarPanel, track < LowestFarTrack ? 0 : track, Constants.GetRandomBoolean).Replaced = GenerateDarkFish;
    }

    IEnumerator GenerateFish()
    {
        if (!World.HasReached(lastFishGenerateTime + LeastPause)) yield return new Wait(LeastPause);
        if (Swimming.Count(fish => fish.Type == FishController.FishType.Normal) >= MostLetterFish) yield break;
        letterKinds ??= new([.. LetterKinds.Children]);
        var turn = turns.Draw(World.Random);
        var fish = Add(letterKinds, FishPanel, tracks.Draw(World.Random), isFromLeft: turn % 2 == 0);
        fish.Replaced = AddFish;
        fish.AnsVal!.Value = (turn == AskedTurn ? Game.RightAnswer : null) ?? Game.DrawDecoy();
        lastFishGenerateTime = World.GameTime;
        Game.OnFishCame(fish);
    }

    FishController Add(Bag<SceneObject> kinds, SceneObject panel, float y, bool isFromLeft)
    {
        var kind = kinds.Draw(World.Random);
        var fish = kind.Copy(panel, kind.Name).Need<FishController>();
        fish.Enter(y, isFromLeft);
        return fish;
    }
}
