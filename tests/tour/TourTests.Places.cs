/*
 * Earns the rewards, looks at them in the collection, and visits the rooms and the garden. Each
 * method starts on the screen where its first wait or press finds its target. Only
 * VisitRoomsAndGarden calls others here: it goes through three doors in turn, then has FlyPlane
 * and PaintOnBoard play in the garden before it goes back.
 */
namespace Orlenta.Tests;

// The rewards, the rooms and the garden.
public sealed partial class TourTests
{
    void SpellUntilEveryRewardCame()
    {
        game.WaitForHome();
        game.OpenChooser();
        game.Use("Btn_Learning");
        // A set of its own, from which rewards are struck off as they come, while the sequence
        // keeps its list.
        var missing = RewardSequence.Instance.Rewards.ToHashSet();
        for (var word = 0; word < Certificates.maxCount && missing.Count > 0; word++)
        {
            game.Spell();
            game.PressNext();
            // One word can bring several rewards, so they are passed until none is current. The
            // loop relies on PassReward to move the sequence on.
            while (RewardSequence.Instance.Current is { } reward)
            {
                missing.Remove(reward);
                game.PassReward();
            }
        }
        Assert.Empty(missing);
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
        game.WaitForHome();
        game.Use("ZibboRoomBtn");
        game.WaitFor("ZibboRoomBottompanel");
        GoThrough("FriendsDoor");
        GoThrough("FamilyDoor");
        GoThrough("GardenDoor");
        FlyPlane();
        PaintOnBoard();
        game.Use("NewActivityCC/Close");
        game.Wait(1);
        game.Use("BackButton");

        void GoThrough(string door)
        {
            game.Press(door);
            game.Wait(1);
            game.WaitForGate();
            // Behind the first two doors the room's buttons must answer before the next door is
            // pressed. In the garden FlyPlane waits for the friends instead.
            if (door != "GardenDoor") game.WaitUntil(() => ZibboRoomRewamp.Instance.ButtonsClickble);
        }
    }

    void FlyPlane()
    {
        var friends = game.World.All<GardenFriend>().ToList();
        // All must be idle first, so that Playing after the drop can only come from being put on
        // the plane.
        game.WaitUntil(() => friends.TrueForAll(friend => friend.CurrentStatus == Status.Idle));
        var obbi = friends.First(friend => !friend.IsZibbo);
        game.Hold(obbi.Object.StagePlace + new Vector2(0, 60));
        game.MoveTo(game["Plane"].StageBounds.Middle, 0.4);
        game.LetGo();
        Assert.Equal(Status.Playing, obbi.CurrentStatus);
        game.WaitUntil(() => obbi.CurrentStatus == Status.Idle, atMost: 60);
    }

    void PaintOnBoard()
    {
        var board = game["_texturePainter"];
        // Stage places count from the middle, so half the width is the right edge. Each swipe goes
        // 200 to the left, until the board's right side lies at least 100 inside that edge: at 468
        // or less on a stage 1136 wide.
        for (var swipe = 0; swipe < 60 && board.StageBounds.Max.X > game.World.StageSize.X / 2 - 100; swipe++)
        {
            game.Hold(new(300, 280));
            game.MoveTo(new(100, 280));
            game.LetGo();
            game.Wait(1);
        }
        // The stroke sets out from the board's middle, so the pixel in the middle of the picture
        // must no longer be white.
        game.Drag(board, board.StageBounds.Middle + new Vector2(100, 0));
        var picture = board.Need<PixelImage>().Pixels!;
        Assert.NotEqual(Pixel.White, picture[picture.Width / 2, picture.Height / 2]);
    }
}
