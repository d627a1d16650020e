namespace Orlenta.CharacterSpace;

/// <summary>The last look of the room that friends leave for another place, so that the way there can begin in it.</summary>
public static class LeftRoom
{
    static readonly PerWorld<SceneObject?> look = new();

    /// <summary>Keeps a room when its screen closes for the next place.</summary>
    public static void Keep(SceneObject room, SceneObject screen) => look.Value = LastLook.Of(room, beside: screen);

    /// <summary>Puts it into the next place, behind whatever that has at its door. False when nobody came from a room.</summary>
    public static bool Enter(SceneObject place)
    {
        if (look.Value.Alive() is not { } left) return false;
        left.Get<Canvas>()?.On = false;
        left.SetParent(place);
        left.Index = 0;
        look.Value = null;
        return true;
    }
}
