/*
 * Compiles the game's sources in memory and fails when code of one area names a type of an area
 * above it. The order comes from the table rows in docs/areas.md, the top row having rank 0. For
 * each file, Names resolves every simple name to its type and compares the ranks that AreaOf gives
 * to both files.
 */
using System.Text.RegularExpressions;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.CSharp.Syntax;

namespace Orlenta.Tests;

/// <summary>Reads the game's code as the compiler does, constants and extensions included.</summary>
public class AreaTests
{
    /// <summary>The areas from top to bottom, as patterns of their folders.</summary>
    static readonly Regex[] order =
    [
        .. File.ReadLines(Path.Combine(SourceCode.Project, "docs", "areas.md"))
            .Select(line => Regex.Match(line, @"^\| `([\w/*]+)`").Groups[1].Value).Where(area => area != "")
            .Select(area => new Regex($"^{area.Replace("*", "[^/]+")}(?=/)")),
    ];

    [Fact]
    public void An_area_names_only_what_stands_below_it()
    {
        // Build output is skipped except the generated global usings, without which many names
        // would not resolve.
        var files = Directory.GetFiles(SourceCode.Game, "*.cs", SearchOption.AllDirectories)
            .Where(file => !Regex.IsMatch(PathOf(file), "^(bin|obj)/") || file.EndsWith("GlobalUsings.g.cs"));
        // References are the assemblies this test process runs on. The built game is left out, or
        // its types would exist both there and in the sources.
        var code = CSharpCompilation.Create(
            "Game", files.Select(file => CSharpSyntaxTree.ParseText(File.ReadAllText(file), path: file)),
            ((string)AppContext.GetData("TRUSTED_PLATFORM_ASSEMBLIES")!).Split(Path.PathSeparator)
                .Where(file => Path.GetFileName(file) != "Orlenta.dll").Select(file => MetadataReference.CreateFromFile(file)));

        // Files are read in parallel, so the sorting gives a steady order. Distinct folds a type
        // named twice on one line.
        var wrong = code.SyntaxTrees.Where(file => !PathOf(file.FilePath).StartsWith("obj/")).AsParallel()
            .SelectMany(file => Names(file, code)).Distinct().Order().ToList();
        Assert.True(wrong.Count == 0, string.Join('\n', wrong.Prepend("docs/areas.md tells who may name whom, and what to do:")));
    }

    static IEnumerable<string> Names(SyntaxTree file, Compilation code)
    {
        var (user, userRank) = AreaOf(file);
        if (userRank < 0 && PathOf(file.FilePath).Contains('/')) yield return $"game/{PathOf(file.FilePath)}: its folder has no row";
        var meaning = code.GetSemanticModel(file);
        foreach (var name in file.GetRoot().DescendantNodes().OfType<SimpleNameSyntax>())
        {
            // A member counts as its containing type, so constants and extension methods are
            // caught too. Names that resolve to nothing are passed over.
            var symbol = meaning.GetSymbolInfo(name).Symbol;
            var type = symbol as INamedTypeSymbol ?? symbol?.ContainingType;
            // Library types have no source here. A partial type belongs to the area of its first
            // declaration.
            if (type?.DeclaringSyntaxReferences.FirstOrDefault()?.SyntaxTree is not { } home) continue;
            var (used, usedRank) = AreaOf(home);
            // Rank 3 may name rank 4 but not 2. Folders matched by one pattern with * share a rank
            // but differ in name, so they may not name each other.
            if (used == user || usedRank > userRank) continue;
            var line = name.GetLocation().GetLineSpan().StartLinePosition.Line + 1;
            yield return $"game/{PathOf(file.FilePath)}({line}): {user} names {type.Name} of {used}";
        }
    }

    /// <summary>What starts the game stands above all areas.</summary>
    static (string Name, int Rank) AreaOf(SyntaxTree file)
    {
        var path = PathOf(file.FilePath);
        // The first matching row wins.
        var rank = Array.FindIndex(order, area => area.IsMatch(path));
        return rank < 0 ? ("the start", -1) : (order[rank].Match(path).Value, rank);
    }

    static string PathOf(string file) => Path.GetRelativePath(SourceCode.Game, file).Replace('\\', '/');
}
