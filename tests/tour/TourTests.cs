/*
 * Plays one first day in a single test, where each step begins on the screen that the step before
 * it left, so their order is part of what is checked. The day must end on the home screen with
 * nothing in the list of complaints.
 */
namespace Orlenta.Tests;

/// <summary>A new family's first day with the game: from an empty data folder, and by presses alone.</summary>
public sealed partial class TourTests : IDisposable
{
    readonly ScratchFolder folder = new();
    /// <summary>
    /// Field initialisers run before the constructor body, so this list exists before the game
    /// starts.
    /// </summary>
    readonly List<string> complaints = Complaints.Heard();
    readonly GameDriver game;

    public TourTests()
    {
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
        Assert.Empty(complaints);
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
