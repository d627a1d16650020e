namespace Orlenta.Engine;

/// <summary>The keys a world is told of. The left mouse button is no key but touch 0.</summary>
public enum Key
{
    /// <summary>Any key without a name here.</summary>
    Other,
    Left, Right, Up, Down, Tab, Enter, KeypadEnter, LineFeed, Space, Escape,
    Backspace, Delete, Home, End, LeftShift, RightShift, RightMouse,
}
