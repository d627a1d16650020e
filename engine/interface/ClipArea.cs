namespace Orlenta.Engine;

/// <summary>What lies outside this object's rectangle is neither drawn nor pressed.</summary>
public sealed class ClipArea : Component;
