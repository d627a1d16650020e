namespace Orlenta.CharacterSpace.Rooms;

/// <summary>Leads out of any of the rooms into the toy garden.</summary>
public sealed class GardenDoor : Component
{
    const string Garden = "NewActivityCC";
    const float PressSeconds = 1, WhiteSeconds = 0.3f;

    /// <summary>Light from outside: it grows out of the door over everything, and dies down when the screens have changed.</summary>
    public SceneObject Whitetransition { get; set; } = null!;

    /// <summary>Who goes along, and so is no longer in the room.</summary>
    public SceneObject[] Friends { get; set; } = [];

    static ZibboRoomRewamp House => ZibboRoomRewamp.Instance;

    protected override void Start() => AssetBundleManager.Instance.LoadWhereItFits(ContentPack.Garden);

    void OnClickToyGarden()
    {
        if (!House.ButtonsClickble || !GameController.Instance.Press(Object, null, PressSeconds, delay: 0)) return;
        if (!PackGate.Admits(ContentPack.Garden, "NewCCInternetError")) return;
        World.Coming.Add(StackManager.ScreenFolder + Garden);
        House.Perform(SpawnnewCCScreen());
    }

    IEnumerator SpawnnewCCScreen()
    {
        Device.OpenedGarden.Value = true;
        Whitetransition.On = true;
        Whitetransition.StagePlace = Object.StagePlace;
        var reach = 2 * World.StageSize.Length() / Whitetransition.Size.X;
        yield return Whitetransition.ScaleTo(reach, WhiteSeconds).Ease(Ease.Linear);
        Whitetransition.SetParent(House.Object.Parent);
        Whitetransition.Fade(0, WhiteSeconds).Delay(WhiteSeconds / 3).Ease(Ease.Linear).OnEnd(() => Whitetransition.Destroy());
        StackManager.Instance.Dismiss(House.Object);
        // The light hides the change. Fading in, the garden would let the lagoon shine through, which must be painted for that.
        var garden = StackManager.Instance.SpawnUIScreen(Garden);
        garden.StopMoves();
        garden.Need<Group>().Alpha = 1;
        foreach (var friend in Friends) friend.On = false;
        garden.Below<LeftRoom>().First().Show(ZibboRoomAnimations.Instance.Content);
    }
}
