namespace Orlenta.Engine;

/// <summary>What a file is to hold, or that it is to go.</summary>
/// <param name="Copy">Copies what the file is made from, which may go on changing; any thread can write out the copy.</param>
/// <param name="MakesFile">There is none of that name yet.</param>
sealed record Change(string Name, Func<Func<byte[]>>? Copy, bool MakesFile)
{
    Lazy<byte[]>? settled;

    public bool IsDeletion => Copy == null;

    /// <summary>Null for a deletion.</summary>
    public byte[]? Content => settled?.Value ?? Copy?.Invoke()();

    /// <summary>What its source becomes from now on belongs to a later change.</summary>
    public void Settle()
    {
        if (Copy != null) settled ??= new(Copy());
    }
}
