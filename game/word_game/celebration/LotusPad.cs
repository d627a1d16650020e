namespace Orlenta.WordGame;

/// <summary>A lily pad of the celebration, with a lotus that holds a letter, or bare for the frog.</summary>
public sealed class LotusPad : Component
{
    public SceneObject Flower { get; set; } = null!;
    public Source Sound { get; set; } = null!;

    /// <summary>A note for each pad, from left to right.</summary>
    public Clip[] lotus_coming { get; set; } = [];

    public Clip lotus_open { get; set; } = null!;
    public Clip lotus_blast { get; set; } = null!;
    public Clip AudienceSound { get; set; } = null!;

    public void Rise(int index, bool withFlower)
    {
        Flower.On = withFlower;
        Sound.PlayOnce(lotus_coming[index]);
        Ripple();
    }

    /// <returns>The flower's heart, on the stage.</returns>
    public Vector2 Open()
    {
        Play("Lotus_open");
        Sound.PlayOnce(lotus_open);
        return Flower.StagePlace + new Vector2(0, 40);
    }

    public void Close(float rippleDelay)
    {
        Play("Lotus_close");
        After(rippleDelay, Ripple);
    }

    /// <summary>Under the weight of the frog.</summary>
    public void Dip()
    {
        Play("leafAnim");
        Ripple();
    }

    public void Sink() => Play("lotus_despawn");
    public void Ripple() => Object["Water"].ShowEffect("leaf_wave");
    public void PlayAudienceSound() => Sound.PlayOnce(AudienceSound);

    void PlayLotusBlastSound() => Sound.PlayOnce(lotus_blast);
    void destroyThis() => Object.Destroy();
    void Play(string state) => Object.Need<Animator>().Play(state, 0);
}
