/*
 * Checks that the game goes on, or ends in good order, when its files are damaged, missing or held
 * by another program. Tests put spoilt files into a scratch folder that is searched in front of
 * the shipped resources, then build a world or a whole game on both. OnFault decides what a slip
 * does: with a handler it is reported and the thing left out, without one it is thrown. Files must
 * therefore be written before the world that reads them is made.
 */
namespace Orlenta.Tests;

public sealed class DamagedResourceTests : IDisposable
{
    const string Whole = "Sound/water/boat-lapping", Damaged = "Sound/damaged";

    /// <summary>
    /// The bytes of a working sound, from which the damaged ones are cut.
    /// </summary>
    static readonly byte[] sound = File.ReadAllBytes(Assets.Shipped.Clip(Whole)!.File);

    readonly ScratchFolder folder = new();

    /// <summary>
    /// Makes a new Assets at each use, so nothing found or read by an earlier one is kept for the
    /// folder.
    /// </summary>
    Assets WithFolder => Assets.Shipped.Behind(new Assets(folder.Location));

    public void Dispose() => folder.Dispose();

    [Theory, InlineData(0, 0), InlineData(4000, 0), InlineData(0, 4000), InlineData(4000, 4000)]
    public void A_damaged_sound_is_left_out_and_the_others_are_heard(int read, int lost)
    {
        // The four cases are an empty file, one cut off, one of zeros only, and one that begins
        // well and goes on in zeros.
        Put(Damaged + ".ogg", [.. sound[..read], .. new byte[lost]]);
        var world = new World(new WorldSetup { Resources = WithFolder });
        var (damaged, whole) = (world.Resources.Clip(Damaged)!, world.Resources.Clip(Whole)!);
        var (spoilt, other) = (world.Make("Spoilt").Add<Source>(), world.Make("Other").Add<Source>());
        spoilt.PlayOnce(damaged);
        // A damaged clip followed by itself has no length at all, so the source must stop instead
        // of going round for ever.
        spoilt.Play(damaged, then: damaged);
        // The damaged clip is passed over and the one after it is heard.
        other.Play(damaged, then: whole);
        world.Run(0.2);
        Assert.Equal((0f, false, true), (damaged.Length, spoilt.IsPlaying, other.IsPlaying));
        Assert.Equal([whole], world.Sound.Audible);
    }

    [Fact]
    public void A_missing_sound_or_picture_fails_a_test_but_no_game()
    {
        var faults = new List<string>();
        var game = new World(new WorldSetup { OnFault = fault => faults.Add(fault.Message) });
        game.Make("Thing").Add<Source>().Play(Clip.FromText("Sound/nothing"));
        game.Make("Thing").Add<Image>().Picture = Picture.FromText("art/nothing");
        game.Run(0.1);
        Assert.Equal(["there is no sound \"Sound/nothing\"", "there is no picture \"art/nothing\""], faults);
        // FromText is given no world; it goes by the one made last. This one has no handler, so
        // the same names now throw.
        _ = new World();
        Assert.ThrowsAny<Exception>(() => Clip.FromText("Sound/nothing"));
        Assert.ThrowsAny<Exception>(() => Picture.FromText("art/nothing"));
    }

    [Fact]
    public void Of_a_damaged_table_of_levels_the_other_rows_hold()
    {
        // The last row breaks off in the middle of its first column. The row before it is whole
        // and covers the clips whose paths begin with Sound/water/.
        Put("Sound/mix.tsv", "clips\tbus\tgain\tunder speech\nSound/water/\tmusic\t-3\t-9\nSound/tou"u8.ToArray());
        Assert.Throws<FileFault>(() => new World(new WorldSetup { Resources = WithFolder }));
        var game = new World(new WorldSetup { Resources = WithFolder, OnFault = static _ => { } });
        Assert.Equal(new Level(Bus.Music, -3, -9), game.Sound.LevelOf(Clip.FromText(Whole)));
    }

    [Fact]
    public void Of_texts_and_words_only_those_with_a_slip_are_left_out_and_the_first_of_two_counts()
    {
        Put("Locales/strings-EN.xml", """
            <resources>
              <string name="a">first</string>
              <string name="a">second</string>
              <string nome="b">lost</string>
              <string name="c">third</string>
            </resources>
            """u8.ToArray());
        Put("xml/ImageData_Learning.xml", """
            <Words>
              <ImgData id="0" name="cat" />
              <ImgData id="l" name="web" />
              <ImgData id="2" name="jam" />
            </Words>
            """u8.ToArray());
        var faults = new List<string>();
        var game = new World(new WorldSetup { Resources = WithFolder, OnFault = fault => faults.Add(fault.Message) });
        var texts = game.Make("Texts").Add<LocaleManager>();
        Assert.Equal(["first", "", "third"], new[] { "a", "b", "c" }.Select(texts.GetTextFromID));
        Assert.Equal(["cat", "jam"], PictureTable.Learning.Words());
        // The path before the bracket depends on the folder and is cut off. The id in the second
        // table is the letter l, not a one.
        Assert.Equal(["(3): there already is a text \"a\"", "(4): a text is written as <string name=\"its id\">", "(3): id: \"l\" is no number"],
            faults.Select(fault => fault[fault.IndexOf('(')..]));

        // A world without a handler, in which the same two files throw when they are read.
        _ = new World(new WorldSetup { Resources = WithFolder });
        Assert.Throws<FileFault>(() => LocaleManager.Unknown("a"));
        Assert.Throws<FileFault>(() => PictureTable.Learning.Words());
    }

    [Fact]
    public void A_screen_opens_without_what_it_names_but_a_scene_that_cant_stand_ends_the_game()
    {
        Put("Screen.xml", """
            <Object name="Screen">
              <Character role="Nobody" />
              <Animator file="Animators/Nothing" />
              <Object name="Glow" use="Effects/Nothing" />
            </Object>
            """u8.ToArray());
        Put("Scene.xml", "<Scene><Object"u8.ToArray());
        var game = new World(new WorldSetup { Resources = WithFolder, OnFault = static _ => { } });
        var screen = game.Template("Screen");
        // The animator is there though its file is not, and telling it to play a state must do no
        // harm.
        screen.Need<Animator>().Play("Turn", 0);
        game.Run(0.1);
        Assert.True(screen["Glow"].IsOn);
        // The file breaks off inside a tag, so there is no scene to stand in, and the game quits.
        game.OpenScene("Scene");
        Assert.True(game.IsQuitting);
    }

    [Fact]
    public void A_file_is_read_when_another_program_lets_go_and_one_that_was_refused_is_tried_again()
    {
        // On Linux the HResult of such an exception carries the system's own error number, by
        // which a held file is told from other failures.
        const int HeldOnLinux = 11;
        Put("note.txt", []);
        var (files, tries) = (new Assets(folder.Location), 0);
        // The first try finds the file held and is repeated within the same call; the second fails
        // otherwise and is let through.
        Assert.Throws<IOException>(Read);
        // That failure is not remembered, so the next call tries again and succeeds. Read stands
        // before tries because the pair is worked out from left to right.
        Assert.Equal(("read", 3), (Read(), tries));

        string? Read() => files.Load("note", _ => ++tries switch
        {
            1 => throw new IOException("It is held.", HeldOnLinux),
            2 => throw new IOException("The disk fails."),
            _ => "read",
        }, ".txt");
    }

    [Fact]
    public void A_thing_with_a_damaged_picture_is_touched_where_its_others_are()
    {
        Put("damaged.svg", new byte[100]);
        var world = new World(new WorldSetup { Resources = WithFolder });
        var thing = world.Make("Thing");
        thing.Size = new(100, 100);
        thing.Add<Image>().Picture = Picture.FromText("damaged");
        var part = world.Make("Part", thing);
        part.Size = new(40, 40);
        part.Add<Image>();
        var shape = new Silhouette(thing);
        // The damaged picture counts for nothing, so only the part of 40 by 40 is touched. The
        // point 40,40 lies within the thing's own 100 but outside the part.
        Assert.Equal((true, false), (shape.Covers(Vector2.Zero), shape.Covers(new(40, 40))));
    }

    [Theory]
    [InlineData("", ".ogg"), InlineData("", ".svg"), InlineData("Animators/ Effects/ Locales/ motions/ xml/", ".xml")]
    [InlineData("", ".svg", true)]
    public void A_new_family_comes_home_though_every_such_file_is_damaged_or_gone(string folders, string kind, bool isGone = false)
    {
        // An empty file hides the shipped one of the same name, because the folder is searched
        // first.
        foreach (var path in folders.Split(' ').SelectMany(below => Assets.Shipped.Paths(below, kind))) Put(path + kind, []);
        // With a table beside them, the characters take their pictures from the folder too.
        Put("motions/names.tsv", File.ReadAllBytes(Assets.Shipped.Find("motions/names", ".tsv")!));
        var resources = WithFolder;
        // The folder is looked through only once.
        if (isGone)
            foreach (var path in resources.Paths("", kind).ToArray()) File.Delete(folder[path + kind]);
        var game = GameDriver.AtFirstStart(new WorldSetup { Resources = resources, OnFault = static _ => { } });
        for (var page = 0; page < 3; page++)
        {
            game.WaitFor("btnNext");
            game.Use("btnNext");
        }
        game.WaitUntil(() => Main_menu.IsShowing);
        // Without sounds nothing is heard on the whole way home; with pictures or texts damaged
        // there must still be something.
        Assert.Equal(kind == ".ogg", game.Heard.Count == 0);
    }

    [Theory, InlineData("Scenes/Main"), InlineData("Prefab/UIScreens/Gameplay"), InlineData("Prefab/Parts/Data")]
    public void A_game_without_a_home_says_what_the_family_can_do_before_it_ends(string damaged)
    {
        Put(damaged + ".xml", new byte[100]);
        var game = GameDriver.AtLoading(new WorldSetup { Resources = WithFolder, OnFault = static _ => { } });
        game.WaitFor("CopyAgain");
        game.Wait(1);
        Assert.Equal(["The game is damaged. Please copy it to this computer again."], game.Texts);
        // The message stays long enough to be read: one second has passed already, and 5 to 10
        // more follow.
        Assert.InRange(game.WaitUntil(() => game.World.IsQuitting), 5, 10);

        // Now the scene with the message is damaged too, and the first file still is. The game has
        // to end even though it can say nothing.
        Put(Game.DamagedScene + ".xml", []);
        game = GameDriver.AtLoading(new WorldSetup { Resources = WithFolder, OnFault = static _ => { } });
        game.WaitUntil(() => game.World.IsQuitting);
    }

    [Fact]
    public void Without_its_welcome_and_its_lesson_about_keys_the_home_screen_still_gets_all_its_buttons()
    {
        var faults = new List<Exception>();
        Put("Prefab/UIScreens/OnBoardingHelpPopup.xml", []);
        Put("Prefab/UIScreens/KeyBoardIntialHelp.xml", []);
        var game = GameDriver.AtFirstStart(new WorldSetup { Resources = WithFolder, OnFault = faults.Add });
        game.WaitFor("Btn_Setting");
        game.WaitForHome();
        // An arrow key is what would call up the lesson about keys, so its missing screen is asked
        // for here at the latest.
        game.Press(Key.Down);
        game.Wait(1);
        // One fault for each of the two screens, so neither is reported again and nothing else
        // fails along with them.
        Assert.Equal(2, faults.Count);
    }

    /// <summary>
    /// Takes bytes, since damaged content need not be text, and makes the folders on the way
    /// because WriteAllBytes does not.
    /// </summary>
    void Put(string name, byte[] content)
    {
        var file = folder[name];
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllBytes(file, content);
    }
}
