/*
 * Tests how objects are built from XML files, woken, switched, copied, destroyed and laid out.
 * Most tests that need files write them to the scratch folder through WorldWith, build them with
 * World.Template and then look at the tree, the fault or the log of Witness. That log is shared
 * and emptied by each Read, so a test reads away what its setup wrote before it compares what
 * follows. The nested components near the end are there to be named in the files and to provoke
 * particular faults.
 */
namespace Orlenta.Tests;

public sealed class ObjectTests : IDisposable
{
    /// <summary>
    /// Starts at 7 and not at 0, so that A_second_world_starts_clean can tell a restored start
    /// value from a mere default.
    /// </summary>
    static readonly PerWorld<int> score = new(7);
    static readonly PerWorldEvent bell = new();

    /// <summary>
    /// xUnit makes a new instance for each test case, so each case has its own folder object,
    /// disposed when the case ends.
    /// </summary>
    readonly ScratchFolder folder = new();

    public void Dispose() => folder.Dispose();

    [Fact]
    public void Objects_wake_in_tree_order_inside_the_call_and_start_a_frame_later()
    {
        // B is on but its Witness is off, so it wakes without an Enable. C is off itself, so its
        // Witness sleeps until C is switched on.
        var world = WorldWith(("A", """
            <Object name="A">
              <Witness />
              <Object name="B"><Witness on="false" /></Object>
              <Object name="C" on="false"><Witness /></Object>
            </Object>
            """));
        // Without a name given here the log would say "A(Clone)", as it does in the last test.
        var made = world.Template("A", name: "A");
        Assert.Equal("A.Wake, A.Enable, B.Wake", Witness.Read());
        world.Step();
        Assert.Equal("A.Start", Witness.Read());
        // C wakes and is enabled at once, within the setter. No frame passes before A goes off, so
        // C writes no Start; B's Witness was never enabled and so writes no Disable.
        made["C"].On = true;
        made.On = false;
        Assert.Equal("C.Wake, C.Enable, A.Disable, C.Disable", Witness.Read());
    }

    [Fact]
    public void A_destroyed_object_lasts_to_the_end_of_the_frame_and_is_then_none_everywhere()
    {
        var world = new World();
        var witness = world.Make("B", world.Make("A")).Add<Witness>();
        var remembered = new PerWorld<Witness?> { Value = witness };
        // Lets the Start messages come out as well, so that the Read after it clears the whole
        // beginning and only the destruction is compared.
        world.Step();
        Witness.Read();

        world.Find("A")!.Destroy();
        // Destroy only marks the object: until the next Step it can still be found, together with
        // its children.
        Assert.NotNull(world.Find("A/B"));
        world.Step();

        Assert.Equal("B.Disable, B.Destroyed", Witness.Read());
        // Searching among switched-off objects too shows that B is really gone and not just
        // disabled.
        Assert.Null(world.Find("B", alsoOff: true));
        // The local still holds its reference, so this can only be true through an == that the
        // component type defines itself.
        Assert.True(witness == null);
        // Assert.Null looks at the bare reference, so PerWorld has to hand out a real null here,
        // not a destroyed component that merely equals null.
        Assert.Null(remembered.Value);
    }

    [Fact]
    public void A_copy_refers_to_its_own_children_and_shares_no_list()
    {
        var world = WorldWith(("A", """<Object name="A"><Witness friend="B" numbers="1, 2" /><Object name="B" /></Object>"""));
        var original = world.Template("A");
        var copy = original.Copy(null);
        // The original's list grows only after the copy was made; if both held the same list, the
        // copy would show 1, 2, 3.
        original.Need<Witness>().Numbers.Add(3);
        Assert.Same(copy["B"], copy.Need<Witness>().Friend);
        Assert.Equal([1, 2], copy.Need<Witness>().Numbers);
    }

    [Fact]
    public void A_used_file_is_changed_by_naming_its_parts_again()
    {
        var world = WorldWith(
            ("Part", """
                <Object name="Part" size="10"><Object name="Label" at="1 2"><Text value="old" size="20" /></Object></Object>
                """),
            ("A", """<Object name="A" use="Part"><Object name="Label"><Text value="new" /></Object></Object>"""));
        // Single shows that naming Label again changed the child from Part and added no second
        // one. Only the value is given anew, so the size 20 and the place 1, 2 have to come
        // through from Part.
        var label = Assert.Single(world.Template("A").Children);
        Assert.Equal(("new", 20, new Vector2(1, 2)), (label.Need<Text>().Value, label.Need<Text>().Size, label.Anchored));
    }

    /// <summary>
    /// Each row is one faulty line and a piece of the complaint it has to cause. Only a piece is
    /// compared, so lists of choices may grow without breaking a row unless the piece reaches into
    /// them.
    /// </summary>
    [Theory]
    [InlineData("<Nonsense />", "no component Nonsense")]
    [InlineData("""<Buton />""", "was \"Button\" meant?")]
    [InlineData("""<Image fit="insid" />""", "fit: there is no \"insid\"; choose from ")]
    [InlineData("""<Object att="1" />""", "an object has no \"att\"; choose from name, ")]
    [InlineData("""<Character role="Nobody" />""", "a role that there is, not \"Nobody\"")]
    [InlineData("""<Witness colour="red" />""", "no setting \"colour\"")]
    [InlineData("""<Witness friend="Nobody" />""", "no \"Nobody\" below \"A\"")]
    [InlineData("""<Witness friend="B/Lib" /><Object name="B"><Object name="Lid" /></Object>""", "; choose from Lid")]
    [InlineData("""<Image picture="nothing" />""", "no picture \"nothing\"")]
    [InlineData("""<Image picture="Broken.xml" />""", "leave out the \".xml\"")]
    [InlineData("""<Source clip="Broken" />""", "\"Broken.xml\" would have to be a .ogg file")]
    [InlineData("""<Text size="0,5" />""", "size: \"0,5\" is no number")]
    [InlineData("""<Text wraps="yes" />""", "wraps: \"yes\" is neither true nor false")]
    [InlineData("""<Text>Hello</Text>""", "\"Hello\" would show nowhere")]
    [InlineData("""<Button click="Jump" />""", "method Jump")]
    [InlineData("""<Button click="Stpo" /><Source />""", "choose from Select, ")]
    [InlineData("""<Strict /><Button click="Weigh" />""", "a method Weigh that takes one argument or none; choose from Select")]
    [InlineData("""<Strict /><Button click="Select(1)" />""", "a method Select that takes one argument")]
    [InlineData("""<Object name="B" on="no" />""", "on: \"no\" is neither")]
    [InlineData("""<Object name="B" at="1 2 3" />""", "not one or two numbers")]
    [InlineData("""<Text value="You & me" />""", "EntityName")]
    [InlineData("""<ScrollBar list="." /><ScrollList /><Image catches="true" />""", "ScrollBar needs its \"Thumb\"")]
    [InlineData("""<ScrollList content="." /><Image />""", "ScrollList needs an image that catches")]
    [InlineData("""<Button click="Stop" /><Source /><ScrollList content="." />""", "Source and ScrollList of \"A\" both have a method Stop")]
    [InlineData("""<Toggle change="Show" />""", "method Show")]
    [InlineData("<Twin />", "several components are called Twin: ")]
    [InlineData("<Private />", "no component Private; its class has to be public")]
    [InlineData("<Unmade />", "not today")]
    [InlineData("""<Strict even="3" />""", "even: 3 is odd")]
    [InlineData("""<Strict named="Zibbo" />""", "Strict.set_Named(")]
    [InlineData("""<Strict chosen="3" />""", "Strict.set_Chosen(")]
    [InlineData("""<Strict own="3" />""", "no setting \"own\"; Own has to be a public property")]
    [InlineData("""<Strict odd="3" />""", "no setting \"odd\"; Odd has to be a public property, with a public set")]
    [InlineData("""<Strict><Even own="3" /></Strict>""", "Strict takes \"Even\" as an attribute")]
    [InlineData("""<Object name="B" scale="1,5" />""", "scale: \"1,5\" is no number; write a fraction as 0.5")]
    [InlineData("""<Effect fade="1, 0,5" />""", "fade: \"1, 0,5\" may mean a fraction or two numbers")]
    [InlineData("""<Object name="B" use="Broken" />""", "use: \"Broken\" would lie inside itself")]
    [InlineData("""<Text font="Fredoka" />""", "a font that there is, not \"Fredoka\"; choose from ")]
    [InlineData("""<Text color="#5B3AGE" />""", "color: \"#5B3AGE\" is no colour")]
    [InlineData("<FitText />", "FitText needs a Text")]
    public void What_does_not_fit_is_named_with_file_and_line(string line, string complaint)
    {
        var world = WorldWith(("Broken", $"<Object name=\"A\">\n{line}\n</Object>"));
        var fault = Assert.Throws<FileFault>(() => world.Template("Broken"));
        Assert.Contains("Broken.xml(2): ", fault.Message);
        Assert.Contains(complaint, fault.Message);
        // A failed Template must leave nothing behind, not even the outer object that was correct.
        Assert.Empty(world.Roots);
    }

    [Fact]
    public void What_a_part_lacks_when_it_wakes_is_named_with_file_and_line_too()
    {
        // Even accepts 2, so reading succeeds and the fault arises only in Strict.Wake, which
        // finds no Text. It still has to carry the position of the component in the file.
        var world = WorldWith(("A", "<Object name=\"A\">\n<Strict even=\"2\" />\n</Object>"));
        Assert.Contains("A.xml(2): No Text on \"A", Assert.Throws<FileFault>(() => world.Template("A")).Message);
    }

    [Fact]
    public void Files_that_use_each_other_are_refused_and_end_no_reading_ahead()
    {
        var world = WorldWith(
            ("A", """<Object name="A" use="B" />"""),
            ("B", """<Object name="B"><Object name="C" use="A" /></Object>"""));
        // Stands outside Assert.Throws, so a fault thrown from this call would fail the test. The
        // circle is to be reported by Template, at the use in B.xml that closes it.
        SceneFile.ReadAhead(world.Resources, "A");
        Assert.Contains("B.xml(1): use: \"A\"", Assert.Throws<FileFault>(() => world.Template("A")).Message);
    }

    [Fact]
    public void What_is_not_closed_is_named_where_it_begins()
    {
        var world = WorldWith(("A", """
            <Object name="A">
              <Object name="B"><Object name="C" /></Object>
              <Object name="D">
                <Object name="E" />
              <Object name="F">
              </Object>
            </Object>
            """));
        Assert.Contains("A.xml(3): this <Object> isn't closed", Assert.Throws<FileFault>(() => world.Template("A")).Message);
    }

    [Fact]
    public void What_is_almost_named_like_a_part_of_a_used_file_is_reported_but_its_sisters_are_not()
    {
        var world = WorldWith(
            ("Part", """<Object name="Part"><Object name="Label" /><Object name="Row1" /><Object name="Tab" /></Object>"""),
            ("A", """
                <Object name="A" use="Part">
                  <Object name="Lable" />
                  <Object name="Row2" />
                  <Object name="Tabs" />
                </Object>
                """));
        // Has to listen before Template runs, since the complaint comes while the file is being
        // built.
        var complaints = Complaints.Heard();
        // Three children from Part and three from A: a doubtful name is reported but still makes a
        // new child. Row2 beside Row1 and Tabs beside Tab pass without a complaint.
        Assert.Equal(6, world.Template("A").Children.Count);
        Assert.Contains("A.xml(2): \"Lable\"", Assert.Single(complaints));
    }

    [Fact]
    public void Changing_the_parent_keeps_the_corners_where_they_are()
    {
        var bench = new Workbench();
        // Seen from To, From is turned by 100 degrees and scaled by (-4, 4), mirror included.
        // Thing has to take all of that over to stay where it is on the stage.
        var (from, to) = (bench.Put("From", new(100, 50)), bench.Put("To", new(-30, 80)));
        (from.Scale, from.Turn, to.Scale, to.Turn) = (new(-2, 2), 30, new(0.5f), -70);
        var thing = bench.Put("Thing", new(20, 10), from);
        var corner = Vector2.Transform(thing.Rect.Max, thing.ToStage);

        thing.SetParent(to);

        // Both corners are in stage units; the small distance allows for rounding in the
        // conversion there and back.
        Assert.True(Vector2.Distance(corner, Vector2.Transform(thing.Rect.Max, thing.ToStage)) < 0.01f);
    }

    [Fact]
    public void A_new_size_is_told_once_also_where_it_follows_from_a_parent_or_the_window()
    {
        var world = new World();
        var canvas = world.Make("Canvas").Add<Canvas>().Object;
        var filling = world.Make("A", canvas);
        (filling.AnchorMin, filling.AnchorMax) = (Vector2.Zero, Vector2.One);
        world.Run(0.1);
        // Added after the first layout and followed by another run and a Read, so that the first
        // size is not mistaken for a change.
        filling.Add<Witness>();
        world.Run(0.1);
        Witness.Read();
        // The window changes the canvas and the canvas changes A, which is stretched between its
        // corners. The news must still arrive only once.
        world.ScreenSize = new(1680, 720);
        world.Run(0.1);
        Assert.Equal("A.Resized", Witness.Read());
        // A move alone changes no size, so the single message below comes from the canvas.
        filling.Anchored = new(5, 5);
        canvas.Size = new(100, 100);
        world.Run(0.1);
        Assert.Equal("A.Resized", Witness.Read());
    }

    [Fact]
    public void An_own_drawing_order_counts_in_the_whole_window_and_leaves_the_clip_above()
    {
        var bench = new Workbench();
        var frame = bench.Put("Frame");
        frame.Add<ClipArea>();
        // Raised spans 150 to 250 and so lies wholly outside Frame, which clips to -50 to 50. Its
        // own Canvas takes it out of that clip.
        var raised = bench.Put("Raised", new(200, 0), frame).Add(new Canvas { Order = 1 });
        bench.Put("Later", new(240, 0));
        string? At(float x) => bench.World.Interface.TopAt(bench.World.ToWindow(new(x, 0)))?.Name;

        // At 160 there is only Raised. At 220 Later lies there too and was put in last, yet Order
        // 1 wins.
        Assert.Equal(("Raised", "Raised"), (At(160), At(220)));
        raised.On = false;
        Assert.Equal((null, "Later"), (At(160), At(220)));
    }

    [Fact]
    public void A_second_world_starts_clean()
    {
        _ = new World();
        score.Value++;
        bell.Add(() => Witness.Write("heard"));

        _ = new World();
        // The listener was added under the former world, so this Raise must reach nobody.
        bell.Raise();

        Assert.Equal((7, ""), (score.Value, Witness.Read()));
    }

    [Fact]
    public void A_listener_removed_meanwhile_is_skipped_and_one_added_waits()
    {
        _ = new World();
        Action removed = () => Witness.Write("removed"), added = () => Witness.Write("added");
        // Changes the list while Raise is going through it: "removed" is next in line and must be
        // left out, "added" has to wait for another Raise.
        bell.Add(() =>
        {
            bell.Remove(removed);
            bell.Add(added);
        });
        bell.Add(removed);
        bell.Add(() => Witness.Write("kept"));
        bell.Raise();
        Assert.Equal("kept", Witness.Read());
    }

    /// <summary>
    /// Two public classes called Twin, in different outer classes, make the plain name in a file
    /// ambiguous.
    /// </summary>
    public static class Left
    {
        public sealed class Twin : Component;
    }

    public static class Right
    {
        public sealed class Twin : Component;
    }

    /// <summary>
    /// Nested without a modifier and therefore private, which the complaint has to give as the
    /// reason.
    /// </summary>
    sealed class Private : Component;

    public sealed class Unmade : Component
    {
        /// <summary>
        /// The message has to reach the reader of the fault, although it is thrown inside a
        /// constructor.
        /// </summary>
        public Unmade() => throw new InvalidOperationException("not today");
    }

    public sealed class Strict : Component
    {
        /// <summary>
        /// Throws with a message of its own, which the fault repeats after the setting: 3 % 2 is 1,
        /// hence "even: 3 is odd".
        /// </summary>
        public int Even { get; set => field = value % 2 == 0 ? value : throw new ArgumentException($"{value} is odd"); }
        internal int Own { get; set; }
        public int Odd => Even + 1;
        /// <summary>
        /// Looking up any key in an empty dictionary throws, with a message that says nothing about
        /// the setting; the fault then has to name the setter. The initial value goes straight to
        /// the field without running this set.
        /// </summary>
        public string Named { get; set => field = new Dictionary<string, string>()[value]; } = "";
        public int Chosen { get; set => field = new List<int>()[value]; }

        /// <summary>
        /// Two parameters are more than a button can pass, so Weigh must be refused as a click
        /// method.
        /// </summary>
        public void Weigh(int one, int other) => Even = one + other;

        protected override void Wake() => Object.Need<Text>();
    }

    public sealed class Faulty : Component
    {
        protected override void Wake() => throw new KeyNotFoundException("faulty");
    }

    [Fact]
    public void A_broken_part_keeps_back_no_other_that_is_switched_on_but_nothing_new_comes_half()
    {
        // Faulty sits between two witnesses, which shows whether what comes after it still wakes.
        folder.Put("A.xml", """<Object name="A"><Witness /><Faulty /><Object name="B"><Witness /></Object></Object>""");
        var brokenOff = new List<SceneObject>();
        var world = new World(new WorldSetup { Resources = new Assets(folder.Location), OnFault = _ => { } });
        world.BrokenOff += brokenOff.Add;
        // Built at the root, the object wakes inside the call, so the fault comes out unwrapped
        // and the half-made object is removed.
        Assert.Throws<KeyNotFoundException>(() => world.Template("A"));
        world.Step();
        Assert.Empty(world.Roots);

        Witness.Read();
        var shelf = world.Make("Shelf");
        // Below a shelf that is off nothing wakes, so Template succeeds and Faulty throws only
        // when the shelf is switched on.
        shelf.On = false;
        var thing = world.Template("A", shelf);
        shelf.On = true;
        Assert.Equal("A(Clone).Wake, A(Clone).Enable, B.Wake, B.Enable", Witness.Read());
        // Single also shows that the failed Template above was not reported as broken off.
        Assert.Same(thing, Assert.Single(brokenOff));
    }

    /// <summary>
    /// Writes each pair as a file called Name.xml before the Assets object is made over the folder.
    /// </summary>
    World WorldWith(params (string Name, string Text)[] files)
    {
        foreach (var (name, text) in files) folder.Put($"{name}.xml", text);
        return new World(new WorldSetup { Resources = new Assets(folder.Location) });
    }
}
