/*
 * Walks a running game through named steps by using its buttons. Each step calls begin before it
 * acts, so whatever happens until the next call counts towards it. Go waits for home at the start
 * and after each part, so a part has to end where home can be reached. Take uses one button and
 * waits; Visit enters a game and leaves it again.
 */
namespace Orlenta.Tools;

/// <summary>
/// Once through the whole game, as a child and then a parent might go: into and out of every game, through the house, the
/// garden and the pages for grown-ups. A new game or page is one more line.
/// </summary>
/// <param name="begin">Hears the name of each step.</param>
sealed class Way(GameDriver game, Action<string> begin)
{
    // What comes late, such as a greeting or the rest of a page, belongs to the step that brought it.
    const double TimeToLook = 2;

    static readonly (string Button, string Game)[] spellingGames =
    [
        ("Btn_Learning", "learning"), ("Btn_FillTheBlank", "fill the blank"), ("Btn_Montessori", "tracing"),
        ("Btn_RhymingWords", "rhymes"), ("Btn_WordSentences", "sentences"), ("Btn_FishMode", "fishing"),
        ("Btn_EggAndDinoMode", "eggs"), ("Btn_FlashCardsMode", "flashcards"),
    ];

    static readonly (string Button, string Game)[] wordFamilyGames =
    [
        ("Btn_Easy", "little letters"), ("Btn_Medium", "word families"), ("Btn_FillInTheBlank", "missing vowel"),
        ("Btn_Bubble", "balloons"), ("Btn_MemoryCard", "memory cards"), ("Btn_CVCCWords", "train"), ("Btn_Bingo", "bingo"),
    ];

    static readonly (string Tab, string[] Pages)[] menu =
    [
        ("Btn_Home", ["Animations", "Share"]),
        ("Btn_Settings", ["PhonicSound/Choice"]),
        ("Btn_ParentApps", ["MoreApps"]),
        ("Btn_Worksheets", ["WorkSheet_1/worksheetImage"]),
    ];

    /// <summary>
    /// Has to match the names in the switch in Go, as a caller may pass any of these.
    /// </summary>
    public static string[] Parts => ["spelling", "families", "rocket", "house", "collection", "pages"];

    public void Go(string[] parts)
    {
        begin("loading scene and lagoon");
        game.WaitForHome();
        foreach (var part in parts)
        {
            // Parts run in the order given. An unknown name throws only when its turn comes, after
            // the parts before it have been played.
            Action go = part switch
            {
                "spelling" => PlaySpellingGames,
                "families" => PlayWordFamilyGames,
                "rocket" => () => Visit("rocket", "Btn_DiagraphsRocket/Boggi"),
                "house" => VisitHouseAndGarden,
                "collection" => LookAtCollection,
                "pages" => ReadPagesForGrownUps,
                _ => throw new FormatException($"the parts of the way are {string.Join(", ", Parts)}"),
            };
            go();
            game.WaitForHome();
        }
    }

    void PlaySpellingGames()
    {
        // Every game here ends at home, so the chooser is opened anew for each one.
        foreach (var (button, name) in spellingGames)
        {
            Take("spelling chooser", "Btn_Spelling/Boggi");
            Visit(name, button);
            game.WaitForHome();
        }
    }

    void PlayWordFamilyGames()
    {
        Take("word-family chooser", "Btn_CVCMode/Boggi");
        // This chooser is opened once and is there again after each game, so the next button
        // follows directly and the chooser is closed only at the end.
        foreach (var (button, name) in wordFamilyGames) Visit(name, button);
        Take("chooser closes", "Btn_Close");
    }

    void Take(string step, string button)
    {
        begin(step);
        game.Use(button);
        game.Wait(TimeToLook);
    }

    void Visit(string name, string button)
    {
        begin($"into {name}");
        game.Use(button);
        // Loading counts towards the step into the game, followed by 2 * 2 = 4 seconds of looking.
        game.WaitUntil(() => game.IsInGame);
        game.Wait(2 * TimeToLook);
        begin($"out of {name}");
        game.LeaveGame();
        game.Wait(2 * TimeToLook);
    }

    void VisitHouseAndGarden()
    {
        Take("into the house", "ZibboRoomBtn");
        GoThrough("FriendsDoor", "friends' room");
        GoThrough("FamilyDoor", "family's room");
        GoThrough("GardenDoor", "into the garden");
        Take("from the garden back to the house", "NewActivityCC/Close");
        Take("out of the house", "BackButton");

        void GoThrough(string door, string step)
        {
            // Waits before the new step begins, so the time until the doors respond falls to the
            // step before.
            game.WaitUntil(() => ZibboRoomRewamp.Instance.ButtonsClickble);
            Take(step, door);
        }
    }

    void LookAtCollection()
    {
        Take("collection", "Btn_GiftCollection");
        Take("its toys", "Cabinet/Toy");
        Take("its stickers", "Cabinet/Sticker");
        Take("collection closes", "Cabinet/btnClose");
    }

    void ReadPagesForGrownUps()
    {
        Take("grown-up gate", "Btn_Setting");
        begin("menu");
        game.AnswerGate();
        game.Wait(TimeToLook);
        Take("film opens", "Story");
        // No button is used here: this step is just 4 seconds of the film running.
        begin("film plays");
        game.Wait(2 * TimeToLook);
        GoBack("film closes");
        foreach (var (tab, pages) in menu)
        {
            Take($"tab {tab}", tab);
            foreach (var page in pages)
            {
                Take(page, page);
                GoBack($"{page} closes");
            }
        }
        // The loop ends away from the first tab, so one Escape leads back to it and a second
        // closes the menu.
        GoBack("back to the first tab");
        GoBack("menu closes");
    }

    void GoBack(string step)
    {
        begin(step);
        // Runs after begin, so waiting for a gate counts towards this step.
        game.WaitForGate();
        game.Press(Key.Escape);
        game.Wait(TimeToLook);
    }
}
