namespace Orlenta.Tests;

/// <summary>A visit to the garden, after the friends have greeted each other.</summary>
sealed class Visit
{
    public Visit(Vector2? window = null, bool isFirst = false, int seed = 1)
    {
        var setup = new WorldSetup { ScreenSize = window ?? new(1280, 720), Seed = seed }.WithPackOf(StackManager.ScreenFolder + Screen);
        Game = GameDriver.AtHome(setup, ("IsIntroHandhelp", isFirst ? 0 : 1));
        StackManager.Instance.SpawnUIScreen(Screen);
        Game.WaitUntil(() => Zibbo.CurrentStatus == Status.Idle && Obbi.CurrentStatus == Status.Idle);
    }

    public const string Screen = "NewActivityCC";

    public GameDriver Game { get; }
    public BackGroundMoving Garden => BackGroundMoving.Instance;
    public GardenFriend Zibbo => Friend(isZibbo: true);
    public GardenFriend Obbi => Friend(isZibbo: false);

    public GardenFriend Friend(bool isZibbo) =>
        Game.World.All<GardenFriend>().First(friend => friend.IsZibbo == isZibbo);

    /// <summary>Scrolls the garden, and sets him down on the ground there.</summary>
    public void Meet(GardenFriend friend, float viewX, float fromLeft)
    {
        Garden.ViewX = viewX;
        friend.Object.StopMoves();
        friend.Object.SetParent(Garden.Content);
        friend.Object.Anchored = new(Garden.ViewX + fromLeft, Garden.Ground.Height);
        Game.Wait(0.1);
    }

    /// <summary>Puts him on a line, as if he had walked there.</summary>
    public void Stand(GardenFriend friend, string line, float x)
    {
        var ground = Garden.Content[line].Need<GroundLine>();
        ground.Take(friend.Object);
        (friend.Object.Anchored, friend.Object.Scale) = (new(x, ground.Height), new(ground.FriendScale));
    }

    /// <summary>Takes hold of his belly and keeps the finger at that place.</summary>
    public void Lift(GardenFriend friend, Vector2 to)
    {
        Game.Hold(Vector2.Transform(new(0, 60), friend.Touch.Object.ToStage));
        Game.MoveTo(to, 0.4);
        Game.Wait(0.2);
    }

    public GardenActivity PutOn(string toy, GardenFriend friend)
    {
        var activity = Garden.Content[toy].Need<GardenActivity>();
        Meet(friend, viewX: activity.Left - 400, fromLeft: 260);
        Lift(friend, activity.Object.StageBounds.Middle);
        Game.LetGo();
        return activity;
    }
}
