namespace Orlenta.Data;

/// <summary>Where a value stands in every child's document, how it is spelled there, and what a new child begins with.</summary>
public sealed record ChildEntry(string[] Branch, string Name, string First, string Attribute);

/// <summary>Two words stand for yes and no in the document.</summary>
public sealed class ChildFlag(
    string[] branch, string name, bool first, string yes = "true", string no = "false", string attribute = "value") : StoredFlag
{
    public ChildEntry Entry { get; } = new(branch, name, first ? yes : no, attribute);

    public override bool Value
    {
        get => xdocument_handling.StudentData[this];
        set => xdocument_handling.StudentData[this] = value;
    }

    public static new ChildFlag FromText(string name) => StoredKeys.Named<ChildFlag>(name);

    internal string WordFor(bool value) => value ? yes : no;
}

/// <summary>Counts up from 0.</summary>
public sealed class ChildNumber(string[] branch, string name, string attribute = "value")
{
    public ChildEntry Entry { get; } = new(branch, name, "0", attribute);

    public static ChildNumber FromText(string name) => StoredKeys.Named<ChildNumber>(name);
}

public sealed class ChildText(string[] branch, string name, string first, string attribute)
{
    public ChildEntry Entry { get; } = new(branch, name, first, attribute);
}
