namespace Orlenta.Home;

/// <summary>The places of a chooser's islands when that many of them are shown.</summary>
public sealed class IslandPlaces
{
    public Vector2[] At { get; set; } = [];
}

/// <summary>A bay of islands, one for each game that the grown-ups left visible.</summary>
public abstract class ModeChooser : Component
{
    const float FadeTime = 0.4f;
    const float Behind = 60, FurtherBehind = 260, FloatTime = 0.6f, LongerFloat = 0.35f;

    public IslandPlaces[] Places { get; set; } = [];

    bool IsOnTop => StackManager.Instance.IsOnTop(Object);

    protected override void Enable()
    {
        Object.Need<Group>().Alpha = 0;
        Object.Fade(1, FadeTime);
        PlaceIslands();
    }

    protected override void Start()
    {
        foreach (var island in Object.Below<ModeIsland>()) FloatIn(island);
    }

    void PlaceIslands()
    {
        var islands = Object.Below<ModeIsland>(alsoOff: true).ToList();
        foreach (var island in islands) island.Object.On = island.IsVisible;
        islands.RemoveAll(island => !island.Object.On);
        if (Array.Find(Places, places => places.At.Length == islands.Count) is not { } fitting) return;
        foreach (var (island, place) in islands.Zip(fitting.At)) island.Object.Anchored = place;
    }

    // One after the other, and softly, as what floats.
    void FloatIn(ModeIsland island)
    {
        var place = island.Object.Anchored;
        var share = Math.Clamp(place.X / Object.Size.X + 0.5f, 0, 1);
        island.Object.Anchored = place + new Vector2(Behind + FurtherBehind * share, 0);
        island.Object.Move(Anchored.X, place.X, FloatTime + LongerFloat * share).Ease(Ease.CubicOut)
            .OnEnd(() => island.Answers = true);
    }

    public void OnModeButtonClick(Mode mode)
    {
        if (!IsOnTop || !Main_menu.Instance.StartMode(mode)) return;
        if (!mode.StartsAtOnce) ModeSoundPlay.Instance.onClickSound();
        StartRoutine(Leave(mode.StartDelay));
    }

    // On top until the leaves come, or the keyboard's frame would go astray.
    IEnumerator Leave(float delay)
    {
        if (delay > 0) yield return new Wait(delay);
        yield return World.Coming.UntilPainted();
        StackManager.Instance.PopScreeen();
        Object.Destroy(LeafCurtain.Hidden);
    }

    void VowelsSelectionClick()
    {
        if (IsOnTop) StackManager.Instance.SpawnUIScreen("ViewVowelsPopUp");
    }
}
