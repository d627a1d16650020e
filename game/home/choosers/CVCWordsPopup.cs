namespace Orlenta.Home;

/// <summary>The games with three-letter words.</summary>
public class CVCWordsPopup : ModeChooser;
