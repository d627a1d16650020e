namespace Orlenta.CharacterSpace.Rooms;

/// <summary>Turns to the next of its pictures whenever an animator's event says so.</summary>
public sealed class ChangeSpriteOnEvent : Component
{
    public Picture[] lstofImages { get; set; } = [];

    /// <summary>Shows the first of them at the beginning.</summary>
    public Image Shown { get; set; } = null!;

    public int CurrentIndex { get; private set; }

    protected override void Wake() => Shown.Picture = lstofImages[0];

    void OnImageChangebuttonClick()
    {
        CurrentIndex = (CurrentIndex + 1) % lstofImages.Length;
        Shown.Picture = lstofImages[CurrentIndex];
    }
}
