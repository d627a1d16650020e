using Xunit.Abstractions;

[assembly: TestCollectionOrderer($"Orlenta.Tests.{nameof(Orlenta.Tests.LongestFirst)}", "Orlenta.Tests")]

namespace Orlenta.Tests;

/// <summary>Begins with the classes that take longest, so that no test runs on alone when all others are done.</summary>
public sealed class LongestFirst : ITestCollectionOrderer
{
    static readonly string[] longest =
    [
        nameof(RealProgramTests), nameof(MixerTests), nameof(ToddlerTests), nameof(TourTests), nameof(ToyTests),
        nameof(WildPlayTests), nameof(PropTests),
    ];

    public IEnumerable<ITestCollection> OrderTestCollections(IEnumerable<ITestCollection> collections) =>
        collections.OrderByDescending(collection => longest.Any(name => collection.DisplayName.EndsWith($".{name}")));
}
