namespace Orlenta.Tests;

/// <summary>A visit to Zibbo's house, from the moment its door has opened.</summary>
sealed class HouseVisit
{
    public const string Screen = "ZibboRoomRewamp";

    readonly List<string> acts = [];

    public HouseVisit(int seed = 0)
    {
        var setup = new WorldSetup { Seed = seed, ScreenSize = new(1280, 720) };
        Game = GameDriver.AtHome(setup.WithPackOf(StackManager.ScreenFolder + Screen));
        Game.Open(Screen);
        Zibbo.Figure.Started += entry => acts.Add(entry.Name);
    }

    public GameDriver Game { get; }
    public ZibboRoomAnimations Rooms => ZibboRoomAnimations.Instance;
    public RoomCharacter Zibbo => Rooms.Zibbo;
    public bool IsFree => ZibboRoomRewamp.Instance.ButtonsClickble;
    public string Room => Rooms.PresentRoom.Object.Name;

    /// <summary>What Zibbo has done since this was last asked, without standing about. Names lose their folders.</summary>
    public string[] TakeActs()
    {
        string[] done = [.. acts.Where(name => name != Zibbo.Idle).Select(name => name[(name.LastIndexOf('/') + 1)..])];
        acts.Clear();
        return done;
    }

    public string[] TakeHeard()
    {
        string[] heard = [.. Game.Heard.Select(path => path[(path.LastIndexOf('/') + 1)..])];
        Game.Heard.Clear();
        return heard;
    }

    /// <summary>Through a door, until the new room answers.</summary>
    public void GoTo(string door)
    {
        Game.Press(door);
        Game.Wait(1);
        Game.WaitUntil(() => IsFree);
    }
}
