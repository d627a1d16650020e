namespace Orlenta.Tests;

/// <summary>A new family's first day with the game: from an empty data folder, and by presses alone.</summary>
public sealed partial class TourTests : IDisposable
{
    static readonly AsyncLocal<List<string>?> complaints = new();

    readonly ScratchFolder folder = new();
    readonly GameDriver game;

    static TourTests() => Log.Complained += text => complaints.Value?.Add(text);

    public TourTests()
    {
        complaints.Value = [];
        game = GameDriver.AtFirstStart(new WorldSetup { Files = folder.Files });
    }

    public void Dispose() => folder.Dispose();

    [Fact]
    public void The_first_day_leads_through_the_whole_game_and_back_home()
    {
        ReadWelcome();
        PlaySpellingGames();
        PlayWordFamilyGames();
        FlyRocket();
        SpellUntilEveryRewardCame();
        LookAtCollection();
        VisitRoomsAndGarden();
        OpenPagesForGrownUps();
        AddSister();

        Assert.Equal(StackManager.HomeScreen, game.TopScreen);
        Assert.Empty(complaints.Value!);
    }

    void ReadWelcome()
    {
        foreach (var page in (string[])["OurImpactTab", "OurstoryTab", "ForParentsTab"])
        {
            game.WaitFor(page);
            game.Use("btnNext");
        }
        game.WaitForHome();
    }
}
