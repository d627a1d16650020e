namespace Orlenta.Shell;

/// <summary>The shape of the window, from nearly square to very wide.</summary>
public enum ScreenType { ExtrTallFold6, ExtraTall, Tall, NormalTall, Normal, Wide, ExtraWide }
