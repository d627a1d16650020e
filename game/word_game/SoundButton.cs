namespace Orlenta.WordGame;

/// <summary>The button that says the word again. It is away while there is nothing to find.</summary>
public sealed class SoundButton : Component
{
    const float PopSeconds = 0.3f;

    public void Show()
    {
        Object.On = true;
        Object.ScaleTo(1, PopSeconds).Ease(Ease.BackOut);
    }

    public void Hide() => Object.ScaleTo(0, PopSeconds).Ease(Ease.BackIn).OnEnd(() => Object.On = false);
}
