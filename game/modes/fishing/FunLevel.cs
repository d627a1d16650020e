namespace Orlenta.Modes.Fishing;

/// <summary>Between the words: no fish carries a letter, each may be caught, and special ones come until the bar is full.</summary>
public sealed class FunLevel : Component
{
    const int FunFishCount = 4, CatchesWithoutNewcomer = 3;
    const float PanelDelay = 0.4f, PanelTime = 0.3f, FillTime = 1;
    const float HiddenY = 150;

    // The fish on the bar swims ahead of the water, and stops before the aquarium.
    const float BarWidth = 328, MarkerStart = 36, MarkerEnd = 272;

    // Of the big aquarium: the size of the fish in it, and its own on the boat.
    const float FishInAquarium = 1.5f, AquariumOnBoat = 0.237f;

    int begun, ended;
    double restEnd;
    (Vector2 Place, Vector2 Scale) aquariumRest, fishRest;

    public FishShoal Shoal { get; set; } = null!;
    public SceneObject ProgressPanel { get; set; } = null!;
    public Image FilImage { get; set; } = null!;

    /// <summary>A small fish that swims along the bar.</summary>
    public SceneObject FillObject { get; set; } = null!;

    /// <summary>Waits at the bar's end for the small fish.</summary>
    public SceneObject ProgressAquarium { get; set; } = null!;

    /// <summary>Where the full aquarium shows itself, and the one on the boat to which it then flies.</summary>
    public SceneObject Middle { get; set; } = null!;
    public SceneObject BoatAquarium { get; set; } = null!;

    /// <summary>Holds the fish that lives in it.</summary>
    public SceneObject BB_Aquarium { get; set; } = null!;

    public Source Sound { get; set; } = null!;
    public Clip LetsHaveSomeFun { get; set; } = null!;

    /// <summary>The small fish jumps into the aquarium.</summary>
    public Clip FishIsIn { get; set; } = null!;

    /// <summary>The aquarium shows itself, and flies to the boat.</summary>
    public Clip AquariumComes { get; set; } = null!;
    public Clip AquariumGoes { get; set; } = null!;

    public Handler Completed { get; set; } = null!;

    public bool isFunLevel { get; private set; }

    /// <summary>One more fish may be caught.</summary>
    public bool TakesCatch => isFunLevel && begun < FunFishCount && World.HasReached(restEnd, Clock.Real);

    public void Begin()
    {
        (isFunLevel, begun, ended) = (true, 0, 0);
        ResetProgressBar();
        ProgressPanel.Move(Anchored.Y, 0, PanelTime).Delay(PanelDelay).Ease(Ease.Linear);
        After(PanelDelay, () => Sound.PlayOnce(LetsHaveSomeFun));
        foreach (var fish in Shoal.Swimming) fish.HideLetter();
        Shoal.AddSpecialFish();
    }

    /// <summary>A fish was tapped; its scene follows.</summary>
    public int CountCatch() => ++begun;

    /// <summary>No fish is taken meanwhile. The input gate stays open, for the way home.</summary>
    public void RestFor(float seconds) => restEnd = World.RealTime + seconds;

    /// <summary>The scene of a catch is over.</summary>
    public void UpdateProgressBar()
    {
        var share = ++ended / (float)FunFishCount;
        FilImage.FillTo(share, FillTime).Ease(Ease.SineInOut);
        var swim = FillObject.Move(Anchored.X, Math.Min(share * BarWidth, MarkerEnd), FillTime).Ease(Ease.SineInOut);
        if (ended == FunFishCount) swim.OnEnd(() => StartRoutine(OnFunLevelCompleted()));
        if (ended % CatchesWithoutNewcomer != 0) Shoal.AddSpecialFish();
    }

    protected override void Wake()
    {
        ProgressPanel.Anchored = ProgressPanel.Anchored.WithY(HiddenY);
        aquariumRest = (ProgressAquarium.Place, ProgressAquarium.Scale);
        fishRest = (FillObject.Place, FillObject.Scale);
    }

    IEnumerator OnFunLevelCompleted()
    {
        var (bar, way) = (ProgressAquarium.Parent, FillObject.Parent);
        FillObject.SetParent(ProgressAquarium);
        FillObject.Index = 1;
        FillObject.ScaleTo(FishInAquarium, 0.5f);
        FillObject.Move(Local.Y, 386, 0.25f).Ease(Ease.QuadOut);
        FillObject.Move(Local.X, 0, 0.5f).Ease(Ease.Linear);
        FillObject.Move(Local.Y, -15, 0.25f).Delay(0.25f).Ease(Ease.QuadIn);
        yield return new Wait(0.5f);

        Sound.PlayOnce(FishIsIn);
        After(0.4f, () => Sound.PlayOnce(AquariumComes));
        ProgressAquarium.SetParent(Middle);
        ProgressPanel.Move(Anchored.Y, HiddenY, PanelTime).Ease(Ease.Linear);
        ProgressAquarium.Move(Local.XY, Vector2.Zero, 1);
        ProgressAquarium.ScaleTo(1, 0.7f);
        yield return new Wait(1.5f);

        Sound.PlayOnce(AquariumGoes);
        ProgressAquarium.Move(OnStage.XY, BoatAquarium.StagePlace, 1).Ease(Ease.SineInOut);
        yield return ProgressAquarium.ScaleTo(AquariumOnBoat, 1).Ease(Ease.SineInOut);

        MoveIn();
        FillObject = FillObject.Copy(way);
        ProgressAquarium.SetParent(bar);
        ResetProgressBar();
        isFunLevel = false;
        foreach (var fish in Shoal.Swimming) fish.StopTakingTaps();
        Completed.Call();
    }

    /// <summary>The small fish lives on the boat until the next one is caught.</summary>
    void MoveIn()
    {
        foreach (var earlier in BB_Aquarium.Children.ToArray()) earlier.Destroy();
        FillObject.SetParent(BB_Aquarium);
    }

    void ResetProgressBar()
    {
        FilImage.Fill = 0;
        (ProgressAquarium.Place, ProgressAquarium.Scale) = aquariumRest;
        (FillObject.Place, FillObject.Scale) = fishRest;
        FillObject.Anchored = FillObject.Anchored.WithX(MarkerStart);
    }
}
