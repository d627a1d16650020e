namespace Orlenta.Modes.Fishing;

/// <summary>Keeps the sea full: fish with letters in front, dark ones in the distance.</summary>
public sealed class FishShoal : Component
{
    const int MostLetterFish = 6, MostSpecialFish = 2;
    const float LeastPause = 1, SpecialFishDelay = 0.2f;

    // Of four fish in a row one carries the asked letter. It comes from the right, like every other one.
    const int AskedTurn = 1;

    // Distant fish keep off the sand.
    const float LowestFarTrack = -70;

    readonly Bag<int> turns = new([AskedTurn, 2, 3, 4]);
    readonly Bag<float> tracks = new([64, -6, -76, -140]);
    Bag<SceneObject>? letterKinds, farKinds, specialKinds;
    double lastFishGenerateTime = double.NegativeInfinity;

    public FishingMode_GamePlay Game { get; set; } = null!;
    public FunLevel Fun { get; set; } = null!;

    /// <summary>They hold the patterns of the fish.</summary>
    public SceneObject LetterKinds { get; set; } = null!;
    public SceneObject FarKinds { get; set; } = null!;
    public SceneObject SpecialKinds { get; set; } = null!;

    public SceneObject FishPanel { get; set; } = null!;
    public SceneObject FarPanel { get; set; } = null!;

    public IEnumerable<FishController> Swimming =>
        FishPanel.Children.Select(child => child.Get<FishController>()).OfType<FishController>();

    /// <summary>A fish with this letter is in view, and can be caught.</summary>
    public bool Shows(string letter) => Swimming.Any(fish => fish.txtVal == letter && fish.TakesTaps && fish.IsInView);

    public void AddFish() => StartRoutine(GenerateFish());

    /// <summary>Outside the fun level, or when there are enough of them, another fish comes instead.</summary>
    public void AddSpecialFish() => StartRoutine(GenerateSpecialFish(0));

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
        fish.Replaced = AddSpecialFish;
        fish.AnsVal!.Value = (turn == AskedTurn ? Game.LetterToCatch : null) ?? Game.DrawDecoy();
        fish.AnsVal.Object.On = !Fun.isFunLevel;
        lastFishGenerateTime = World.GameTime;
        Game.OnFishCame(fish);
    }

    IEnumerator GenerateSpecialFish(float delay)
    {
        yield return new Wait(delay);
        var pause = (float)(lastFishGenerateTime + LeastPause - World.GameTime);
        if (pause > 0) yield return new Wait(pause);
        if (!Fun.isFunLevel || Swimming.Count(fish => fish.Type != FishController.FishType.Normal) >= MostSpecialFish)
        {
            AddFish();
            yield break;
        }
        specialKinds ??= new([.. SpecialKinds.Children]);
        var track = tracks.Draw(World.Random);
        Add(specialKinds, FishPanel, track < LowestFarTrack ? 0 : track, Constants.GetRandomBoolean).Replaced =
            () => StartRoutine(GenerateSpecialFish(SpecialFishDelay));
        lastFishGenerateTime = World.GameTime;
    }

    FishController Add(Bag<SceneObject> kinds, SceneObject panel, float y, bool isFromLeft)
    {
        var kind = kinds.Draw(World.Random);
        // No two of a kind at once, if there is a choice.
        for (var tries = 0; tries < 2 && panel.Find(kind.Name) != null; tries++) kind = kinds.Draw(World.Random);
        var fish = kind.Copy(panel, kind.Name).Need<FishController>();
        fish.Enter(y, isFromLeft);
        return fish;
    }
}
