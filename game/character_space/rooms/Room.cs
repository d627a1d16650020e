namespace Orlenta.CharacterSpace.Rooms;

/// <summary>One of the three rooms. Its things answer only while Zibbo is in it.</summary>
public class Room : Component
{
    const float PanelSeconds = 1, PanelHiddenY = -150;

    /// <summary>Where Zibbo stands, counted from the room's middle.</summary>
    public SceneObject Place { get; set; } = null!;

    /// <summary>The doors that lead out of it.</summary>
    public SceneObject Panel { get; set; } = null!;

    /// <summary>All that lies in it, in front of Zibbo and behind him.</summary>
    public Group[] Parts { get; set; } = [];

    public float X => Object.Anchored.X;
    public Vector2 ZibbosPlace => Object.Anchored + Place.Anchored;

    public bool IsOpen { set => Array.ForEach(Parts, part => part.Interactable = value); }

    protected static ZibboRoomRewamp House => ZibboRoomRewamp.Instance;
    protected static RoomCharacter Zibbo => ZibboRoomAnimations.Instance.Zibbo;

    /// <summary>Zibbo sets off to come here.</summary>
    public virtual void Expect() { }

    /// <summary>He has come.</summary>
    public virtual void Welcome() { }

    /// <summary>He goes.</summary>
    public virtual void Leave() { }

    /// <summary>The child plays with a thing. Whoever lives here waits for that long before amusing himself again.</summary>
    public virtual void Disturb(float seconds) { }

    public Tween ShowPanel()
    {
        Panel.On = true;
        return Panel.Move(Anchored.Y, 0, PanelSeconds).Ease(Ease.Linear);
    }

    public void HidePanel() =>
        Panel.Move(Anchored.Y, PanelHiddenY, PanelSeconds).Ease(Ease.Linear).OnEnd(() => Panel.On = false);
}
