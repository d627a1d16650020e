namespace Orlenta.CharacterSpace;

/// <summary>
/// Covers a place until the view follows the friends into it. Whoever leads there from another room shows that one instead.
/// </summary>
public sealed class LeftRoom : Component
{
    /// <summary>How the room looks now, behind whatever stands here at the door. The room itself may end.</summary>
    public void Show(SceneObject room)
    {
        var look = LastLook.Of(room, beside: Object);
        look.Get<Canvas>()?.On = false;
        look.SetParent(Object);
        look.Index = 0;
        Get<Image>()!.Alpha = 0;
    }
}
