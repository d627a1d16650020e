namespace Orlenta.Engine;

/// <summary>What became of a print.</summary>
public enum Printed
{
    Failed,

    /// <summary>A printer has it.</summary>
    Sent,

    /// <summary>Another program shows it, and prints it when told.</summary>
    Shown,
}
