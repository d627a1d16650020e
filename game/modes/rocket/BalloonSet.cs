using Orlenta.WordGame;

namespace Orlenta.Modes.Rocket;

/// <summary>Four balloons at a time, two on each side of the rocket.</summary>
public sealed class BalloonSet : Component
{
    const float RisesApart = 0.1f, AnsweredLife = 2.5f;

    static readonly float[] places = [-450, -290, 305, 464];

    readonly List<RocketBalloon> onScreen = [];
    Bag<BalloonFace> faces = null!;
    Bag<string> floatings = null!;

    public SceneObject balloonPrefab { get; set; } = null!;
    public BalloonFace[] Faces { get; set; } = [];
    public RocketModeAudio Audio { get; set; } = null!;

    /// <summary>A right balloon that is still to be tapped.</summary>
    public RocketBalloon? NextRight => onScreen.Find(balloon => balloon is { IsRight: true, IsAnswered: false });

    public void Send(IReadOnlyList<(string Word, bool IsRight)> words, bool isFirst)
    {
        var delays = World.Random.Mixed(Enumerable.Range(0, words.Count).Select(turn => turn * RisesApart));
        foreach (var (i, (word, isRight)) in words.Index())
        {
            var balloon = balloonPrefab.Copy(Object, "Balloon").Need<RocketBalloon>();
            balloon.Show(word, isRight, faces.Draw(World.Random), floatings.Draw(World.Random));
            balloon.Object.On = true;
            balloon.Rise(places[i], delays[i]);
            onScreen.Add(balloon);
        }
        Audio.Play(isFirst ? Audio.balloonEntryFirstTime : Audio.balloonEntry);
        if (isFirst) Object.ShowEffect("parBalloon_Entry", new(0, -World.StageSize.Y / 2));
    }

    /// <summary>No right one is left, so the wrong ones go by themselves.</summary>
    public void SendOffTheRest()
    {
        var rest = onScreen.FindAll(balloon => !balloon.IsAnswered);
        if (rest.Count > 0) Audio.Play(Audio.WrongBalloonGoingoup);
        foreach (var balloon in rest)
        {
            balloon.Answer();
            balloon.FlyOff();
            onScreen.Remove(balloon);
            balloon.Object.Destroy(1);
        }
    }

    /// <summary>An answered one is done with. True when it was the last of its set.</summary>
    public bool Remove(RocketBalloon balloon)
    {
        onScreen.Remove(balloon);
        balloon.Object.Destroy(AnsweredLife);
        return onScreen.Count == 0;
    }

    protected override void Wake()
    {
        faces = new(Faces);
        floatings = new(["Idle 1", "Idle 2", "Idle 3", "Idle 4"]);
    }
}
