namespace Orlenta.Shell;

/// <summary>Shows its object only in the themes it belongs to.</summary>
public sealed class ObjectThemeData : Component
{
    public bool Regular_isActive { get; set; } = true;
    public bool Easter_isActive { get; set; }
    public bool ChocolateDay_isActive { get; set; }

    protected override void Enable() => Object.On = Constants.ActiveTheme switch
    {
        Themes.Easter => Easter_isActive,
        Themes.ChocolateDay => ChocolateDay_isActive,
        _ => Regular_isActive,
    };
}

/// <summary>Lists by name the themes that its object belongs to, for whoever sets up a theme.</summary>
public sealed class ThemeObjectMarker : Component
{
    public string[] activeInThemes { get; set; } = [];

    /// <summary>In any letter case.</summary>
    public bool IsActiveInTheme(string themeName) => activeInThemes.Contains(themeName, StringComparer.OrdinalIgnoreCase);
}
