namespace Orlenta.Tools;

// The steps of the rocket game.
public sealed partial class GameDriver
{
    public DiagraphsRocketMode_Gameplay Rocket => (DiagraphsRocketMode_Gameplay)Gameplay.Instance.Game;

    /// <summary>The next right balloon, as soon as it can be tapped.</summary>
    public RocketBalloon WaitForBalloon()
    {
        WaitUntil(() => Rocket.Balloons.NextRight is { } balloon && Rocket.TakesTaps && IsInView(balloon), atMost: 60);
        return Rocket.Balloons.NextRight!;

        bool IsInView(RocketBalloon balloon) =>
            World.Interface.TopAt(World.ToWindow(balloon.Object.StagePlace))?.IsInside(balloon.Object) == true;
    }

    public string TapRightBalloon()
    {
        var balloon = WaitForBalloon();
        PressAt(balloon.Object.StagePlace);
        return balloon.Word;
    }

    /// <summary>Taps as fast as the game takes it, until the rocket has all its fuel.</summary>
    public List<string> FillTank()
    {
        var words = new List<string>();
        while (!Rocket.IsTankFull)
        {
            words.Add(TapRightBalloon());
            WaitUntil(() => Rocket.IsTankFull || Rocket.Balloons.NextRight != null);
        }
        return words;
    }
}
