using System.Xml.Linq;

namespace Orlenta.Data;

/// <summary>The addresses outside the game, from the one file in which its publisher sets them.</summary>
public static class Addresses
{
    static XElement? File => World.Current.Read("Addresses", XmlFile.Load, ".xml");

    /// <summary>Empty when none is set.</summary>
    public static string Of(string name) => Named(name)?.Value.Trim() ?? "";

    /// <summary>What is wrong with a name that is almost one of the file's. Any other may be missing there.</summary>
    public static string? Doubt(string name) => Named(name) == null
        && File?.Elements().Select(line => line.Name.LocalName).FirstOrDefault(known => Spelling.IsAlmost(name, known)) is { } meant
            ? $"there is no \"{name}\" among the addresses; was \"{meant}\" meant?" : null;

    /// <summary>What is offered under a heading, such as "Videos", in the order of the file.</summary>
    public static IReadOnlyList<Offer> Offers(string heading) =>
    [
        .. (Named(heading)?.Elements() ?? []).Select(line =>
            new Offer(line.Text("name"), line.Text("picture"), line.Value.Trim(), line.Text("title"), line.Text("text"))),
    ];

    static XElement? Named(string name) => File?.Elements().FirstOrDefault(line => line.Name.LocalName == name);
}

/// <summary>An app, a video or a thing to buy. Title and text are those a family reads, or ids of the string table.</summary>
public sealed record Offer(string Name, string Picture, string Address, string Title, string Text)
{
    public Picture? Look => Picture == "" ? null : Engine.Picture.OfPack(Picture);
}
