namespace Orlenta.Tools;

// The steps of the word balloons.
public sealed partial class GameDriver
{
    public BubbleGameMode Balloons => (BubbleGameMode)Gameplay.Instance.Game;

    /// <summary>A right one that is well in view.</summary>
    BalloonExplosion? RightBalloon => Balloons.RightBalloons.FirstOrDefault(balloon => balloon.Object.Place.Y is > -150 and < 280);

    /// <summary>Pops the next right one, and returns its word.</summary>
    public string PopBalloon()
    {
        WaitUntil(() => RightBalloon != null && GameController.canInput);
        var balloon = RightBalloon!;
        Press(balloon.Object);
        return balloon.WordName;
    }

    /// <summary>Fills the ring, and returns the words.</summary>
    public List<string> FinishBalloons()
    {
        var popped = new List<string>();
        while (true)
        {
            WaitUntil(() => RightBalloon != null || Balloons.IsLevelOver);
            if (Balloons.IsLevelOver) return popped;
            popped.Add(PopBalloon());
        }
    }
}
