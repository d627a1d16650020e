namespace Orlenta.Tests;

// The rewards, the rooms and the garden.
public sealed partial class TourTests
{
    void SpellUntilEveryRewardCame()
    {
        WaitForHome();
        game.OpenChooser();
        game.Use("Btn_Learning");
        var missing = RewardSequence.Instance.Rewards.ToHashSet();
        while (missing.Count > 0)
        {
            game.Spell();
            game.PressNext();
            while (RewardSequence.Instance.Current is { } reward)
            {
                missing.Remove(reward);
                game.PassReward();
            }
        }
        game.LeaveGame();
    }

    void LookAtCollection()
    {
        game.WaitFor("maskContainer/badge");
        game.Use("maskContainer/badge");
        game.Use("btnClose");
        game.WaitFor("Certificate_1");
        game.Use("Cabinet/Toy");
        game.Use("Cabinet/Sticker");
        game.Use("Cabinet/btnClose");
    }

    void VisitRoomsAndGarden()
    {
        WaitForHome();
        game.Use("ZibboRoomBtn");
        game.WaitFor("ZibboRoomBottompanel");
        GoThrough("FriendsDoor");
        GoThrough("FamilyDoor");
        GoThrough("GardenDoor");
        var friends = game.World.All<GardenFriend>().ToList();
        game.WaitUntil(() => friends.TrueForAll(friend => friend.CurrentStatus == Status.Idle));
        var plane = BackGroundMoving.Instance.Content["Plane"].Need<GardenActivity>();
        var obbi = friends.First(friend => !friend.IsZibbo);
        game.Hold(obbi.Object.StagePlace + new Vector2(0, 60));
        game.MoveTo(plane.Object.StageBounds.Middle, 0.4);
        game.LetGo();
        Assert.Equal(Status.Playing, obbi.CurrentStatus);
        game.WaitUntil(() => obbi.CurrentStatus == Status.Idle, atMost: 60);
        game.Use("NewActivityCC/Close");
        game.WaitFor("BackButton");
        game.Use("BackButton");

        void GoThrough(string door)
        {
            game.Press(door);
            game.Wait(1);
            game.WaitForGate();
            if (door != "GardenDoor") game.WaitUntil(() => ZibboRoomRewamp.Instance.ButtonsClickble);
        }
    }
}
