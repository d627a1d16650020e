namespace Orlenta.Engine;

/// <summary>Game time can be slowed or stopped; real time can't.</summary>
public enum Clock { Game, Real }
