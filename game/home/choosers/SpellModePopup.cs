namespace Orlenta.Home;

/// <summary>The spelling games.</summary>
public sealed class SpellModePopup : ModeChooser;
