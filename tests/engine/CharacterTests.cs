/*
 * Checks a Character from its files to what is drawn: motions, their events and order, blending,
 * bones, held things, masks, blinking and the messages for slips. The constructor writes a puppet,
 * a rod, motions and the table that ties names to them, then adds listeners that write what they
 * hear into one list. Tests play motions, run the world and compare that list, the places of bones
 * or the drawn quads. Tests that change a file build a second world afterwards, because the first
 * was set up on the old content. The last but one step outwards is a test that plays the whole
 * game's cast.
 */
namespace Orlenta.Tests;

public sealed class CharacterTests : IDisposable
{
    /// <summary>
    /// Drawn are only the pupil or the closed lids, so one quad is expected at a time. Arms and
    /// hands are bare pivots: a hand hangs 40 below its arm's pivot, which makes its place easy to
    /// work out after a turn.
    /// </summary>
    const string Puppet = """
        <svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 200 200">
          <clipPath id="socket"><path d="M80 20h40v40h-40z"/></clipPath>
          <g id="root" data-pivot="100 200">
            <g id="eyes:open">
              <g clip-path="url(#socket)"><g id="pupil" data-pivot="100 40"><path d="M95 35h10v10h-10z"/></g></g>
            </g>
            <g id="eyes:closed" display="none"><path d="M80 40h40v4h-40z"/></g>
            <g id="arm-left" data-pivot="120 100"><g id="hand-left" data-pivot="120 140"/></g>
            <g id="arm-right" data-pivot="80 100"><g id="hand-right" data-pivot="80 140"/></g>
          </g>
        </svg>
        """;

    /// <summary>
    /// The tip's pivot is written with a comma and the others with a space, so both spellings are
    /// read here.
    /// </summary>
    const string Rod = """
        <svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 20 20">
          <g id="rod" data-pivot="10 10"><path d="M0 8h20v4h-20z"/><g id="tip" data-pivot="10,50"/></g>
        </svg>
        """;

    /// <summary>
    /// The pose is named "arm up" but asked for as "arm-up", so the two spellings must meet. In
    /// "lift" the event stands at the very end, where it has to come before the completion.
    /// </summary>
    const string Motions = """
        <Motions>
          <Motion name="rest" seconds="0.5"><At t="0" /></Motion>
          <Motion name="lift" seconds="1"><At t="0" /><At t="1" pose="arm-up" /><Event at="1" name="up" /></Motion>
          <Motion name="aside" seconds="1"><At t="0" root.x="120" pupil.x="20" /></Motion>
          <Motion name="sleep" seconds="1"><At t="0" eyes="closed" /></Motion>
          <Prop name="rod" picture="rod" on="hand-left" scale="1" />
          <Motion name="fish" seconds="1"><At t="0" holds="rod" arm-left="90" /></Motion>
          <Pose name="arm up" arm-left="90" />
        </Motions>
        """;

    readonly ScratchFolder folder = new();
    readonly List<string> heard = [];
    readonly World world;
    readonly Character puppet;

    public CharacterTests()
    {
        folder.Put("puppet.svg", Puppet);
        folder.Put("art/rod.svg", Rod);
        folder.Put("motions/all.xml", Motions);
        string[] names = ["rest", "lift", "aside", "sleep", "fish"];
        // The rows begin on the second line. They hold role, name, picture and file/motion; a
        // "yes" in the fifth column plays the motion with its sides exchanged.
        folder.Put("motions/names.tsv", $"\n{string.Concat(names.Select(name => $"P\t{name}\tpuppet\tall/{name}\n"))}"
            + "P\tmirrored\tpuppet\tall/lift\tyes");
        world = new World(new WorldSetup { Resources = new Assets(folder.Location) });
        puppet = world.Make("Puppet").Add(new Character { Role = "P" });
        // These listeners come before those a test adds, so their entries stand first in the list.
        puppet.Started += entry => heard.Add($"started {entry}");
        puppet.Completed += entry => heard.Add($"completed {entry}");
        puppet.Interrupted += entry => heard.Add($"interrupted {entry}");
        puppet.Event += (_, name) => heard.Add(name);
    }

    public void Dispose() => folder.Dispose();

    [Fact]
    public void A_loop_reports_every_end_and_yields_to_what_is_queued()
    {
        puppet.Play("lift", loop: true);
        world.Run(1.5);
        // Queued at 1.5, in the middle of the second round. The loop still finishes that round at
        // 2 and only then gives way to "rest", which ends at 2.5 and stays current without
        // starting over.
        puppet.Queue("rest");
        world.Run(3);
        Assert.Equal(["started lift", "up", "completed lift", "up", "completed lift", "started rest", "completed rest"], heard);
        Assert.Equal("rest", puppet.Current!.Name);
    }

    [Fact]
    public void Completion_comes_in_the_frame_of_a_wait_of_its_length_and_before_it()
    {
        world.Run(0.37);
        puppet.StartRoutine(PlayAndWait());
        // One frame short of the second that "lift" lasts. The next step must bring the event, the
        // completion and the end of the wait in that order, so a routine that waited for Length
        // finds the motion complete.
        world.Run(59 / 60.0);
        Assert.Equal(["started lift"], heard);
        world.Step();
        Assert.Equal(["started lift", "up", "completed lift", "waited"], heard);

        IEnumerator PlayAndWait()
        {
            yield return new Wait(puppet.Play("lift")!.Length);
            heard.Add("waited");
        }
    }

    [Fact]
    public void What_a_listener_plays_is_reported_after_all_have_heard_and_drops_the_queue()
    {
        // Play is called while the completion is still being reported. The second listener has to
        // hear it before "aside" starts, and the queued "lift" must not start at all. The run ends
        // at 0.6, before "aside" could complete and call this again.
        puppet.Completed += _ => puppet.Play("aside");
        puppet.Completed += _ => heard.Add("last listener");
        puppet.Play("rest");
        puppet.Queue("lift");
        world.Run(0.6);
        Assert.Equal(["started rest", "completed rest", "last listener", "interrupted rest", "started aside"], heard);
    }

    [Fact]
    public void Clearing_is_silent_and_the_next_play_blends_from_the_kept_pose()
    {
        puppet.Play("aside");
        puppet.Clear();
        world.Run(2);
        // The drawing is shown at half its size, so root.x="120" moves root by 60. Clearing sets
        // the length to 0 but leaves the bones where they are.
        Assert.Equal((0, 60), (puppet.Length, puppet.PlaceOf("root").X));
        puppet.Play("rest");
        world.Step(0.075);
        // After 0.075 seconds the blend is halfway from the kept 60 to 0. No interruption is
        // heard, since Clear left nothing to interrupt.
        Assert.Equal(30, puppet.PlaceOf("root").X, 0.01);
        Assert.Equal(["started aside", "started rest"], heard);
    }

    [Fact]
    public void Switched_off_it_goes_on_where_it_was()
    {
        puppet.Play("lift");
        world.Run(0.5);
        var hand = puppet.PlaceOf("hand-left");
        puppet.Object.On = false;
        world.Run(3);
        puppet.Object.On = true;
        Assert.Equal(hand.X, puppet.PlaceOf("hand-left").X, 0.01);
        // 0.5 seconds before the pause and 0.45 after it make 0.95, so "lift" is not over yet; the
        // last 0.05 completes it. The 3 seconds spent off do not count.
        world.Run(0.45);
        Assert.Equal(["started lift"], heard);
        world.Run(0.05);
        Assert.Contains("completed lift", heard);
    }

    [Theory]
    [InlineData("lift", "hand-left", 1, 30)]
    [InlineData("mirrored", "hand-right", 1, -30)]
    [InlineData("lift", "hand-left", 0.2f, 150)]
    public void Sides_count_outwards_and_the_last_pose_is_held(string name, string hand, float lifeSize, float x)
    {
        puppet.LifeSize = lifeSize;
        puppet.Play(name);
        world.Run(2);
        // The turned arm puts the hand at 160,100 in the drawing, 60 beside and 100 above root's
        // pivot. At half size that is 30 and 50; a LifeSize of 0.2 makes it five times as much,
        // 150 and 250. Mirrored, the right hand goes as far to the other side.
        Assert.Equal(0, Vector2.Distance(new Vector2(x, 50 / lifeSize), puppet.PlaceOf(hand)), 0.01);
    }

    [Fact]
    public void Bones_turn_about_their_pivots_also_in_layers_that_a_drawing_program_moved()
    {
        // Takes the puppet without its outer <svg> and puts it into a moved and doubled group. The
        // left arm gets a shift of its own, so both transforms have to reach the pivots.
        folder.Put("moved.svg", $"""
            <svg viewBox="0 0 400 400"><g transform="translate(30,-50) scale(2)">
            {Puppet[(Puppet.IndexOf('>') + 1)..Puppet.LastIndexOf('<')].Replace("id=\"arm-left\"", "id=\"arm-left\" transform=\"translate(0,10)\"")}
            </g></svg>
            """);
        folder.Put("motions/names.tsv", "\nM\tlift\tmoved\tall/lift");
        var moved = new World(new WorldSetup { Resources = new Assets(folder.Location) }).Make("Moved").Add(new Character { Role = "M" });
        Assert.Equal(Vector2.Zero, moved.PlaceOf("root"));
        moved.Play("lift");
        moved.World.Run(2);
        // Inside the group the hand ends at 160,110, which the transform puts at 350,170; root's
        // pivot goes to 230,350. The difference of 120 and 180, at half size, is 60 and 90.
        Assert.Equal(0, Vector2.Distance(new Vector2(60, 90), moved.PlaceOf("hand-left")), 0.01);
    }

    [Fact]
    public void What_is_held_has_places_too()
    {
        puppet.Play("fish");
        // The hand ends at 160,100 and the rod turns with it, so the tip lies 40 farther out at
        // 200,100. That is 100 and 100 from root, halved to 50. No frame is run, so a first motion
        // takes its pose at once.
        Assert.Equal(0, Vector2.Distance(new Vector2(50, 50), puppet.PlaceOf("tip")), 0.01);
    }

    [Fact]
    public void An_unknown_name_is_a_fault_and_changes_nothing()
    {
        puppet.Play("rest");
        // The name is looked up before anything is stopped, so "rest" stays current after the
        // fault.
        Assert.Throws<InvalidOperationException>(() => puppet.Play("fly"));
        Assert.Equal("rest", puppet.Current!.Name);
    }

    /// <summary>
    /// An attribute of &lt;At&gt; that is not known is taken for a bone, which is why a misspelt
    /// "until" is reported as a missing bone. The hint still draws on the attributes as well.
    /// </summary>
    [Theory]
    [InlineData("""<At t="0" untl="1" />""", "no bone \"untl\"; was \"until\" meant?")]
    [InlineData("""<At t="0" arn-left="9" />""", "no bone \"arn-left\"; was \"arm-left\" meant?")]
    [InlineData("""<At t="0" eyes="close" />""", "no eyes \"close\"; choose from open, closed")]
    [InlineData("""<At t="0" front="arm-lft" />""", "no bone \"arm-lft\"")]
    [InlineData("""<At t="0" root.up="9" />""", "root.up: there is no \"up\"; choose from Turn, X, Y")]
    [InlineData("""<At t="0" pose="arm-dwn" />""", "no pose \"arm-dwn\"")]
    [InlineData("""<At t="0" /><Swing on="hnd-left" by="5" every="1" />""", "no bone \"hnd-left\"")]
    [InlineData("""<At t="0" /><Talk form="0" to="1" />""", "<Talk> has no form")]
    [InlineData("""<At t="0" holds="fork" />""", "no <Prop> \"fork\"")]
    [InlineData("""<At t="0" root="0,5" />""", "root: \"0,5\" is no number")]
    [InlineData("""<At t="0" /><At t="1.5" />""", "t: 1.5 is not between 0 and 1")]
    [InlineData("""<At t="0" /><Talk from="0.8" to="0.2" />""", "to: 0.2 is not between 0.8 and 1")]
    [InlineData("""<At t="0" /><Swing on="root" by="5" every="0" />""", "every: a sway takes some time")]
    [InlineData("""<Att t="0" />""", "<Motion> has no <Att>")]
    [InlineData("""<At t="0" look="" />""", "look: it takes one or two numbers")]
    [InlineData("""<At t="0" root="6 7" />""", "root: it takes a variant, a number, or one of each")]
    [InlineData("""<At t="0" until="0.8" /><At t="0.5" />""", "until: the next <At> comes before")]
    public void A_slip_in_a_motion_is_named_with_file_and_line(string line, string complaint)
    {
        // The slip lands on the third line, hence the (3) below. Poses are taken from all.xml, so
        // a missing pose is missing there too.
        folder.Put("motions/slips.xml", $"""
            <Motions poses="all">
              <Motion name="slip" seconds="1">
                {line}
              </Motion>
            </Motions>
            """);
        folder.Put("motions/names.tsv", "\nP\tslip\tpuppet\tslips/slip");
        var fresh = new World(new WorldSetup { Resources = new Assets(folder.Location) });
        var fault = Assert.Throws<FileFault>(() => fresh.Make("Puppet").Add(new Character { Role = "P" }).Play("slip"));
        Assert.Contains("slips.xml(3): ", fault.Message);
        Assert.Contains(complaint, fault.Message);
    }

    [Theory]
    [InlineData("""<Motions poses="slips">""", "", "slips.xml(1): poses: \"motions/slips.xml\" leads back to itself")]
    [InlineData("<Motions>", """<Motion name="slip" seconds="1"><At t="0" /></Motion>""", "(3): there already is a <Motion>")]
    [InlineData("<Motions>", """<Prop name="rod" picture="rood" on="root" />""", "slips.xml(2): there is no picture \"art/rood\"")]
    [InlineData("<Motions>", """<Prop name="rod" picture="rod" on="rot" />""", "slips.xml(2): puppet has no bone \"rot\"")]
    [InlineData("<Motions>", """<Prop name="rod" picture="rod" on="root" behind="no" />""", "(2): behind: \"no\" is neither yes")]
    [InlineData("<Motions>", """<Prop name="rod" picture="rod" on="root" at="1,5" />""", "slips.xml(2): \"1,5\" is no number")]
    public void A_slip_beside_a_motion_is_named_with_file_and_line(string top, string line, string complaint)
    {
        // A prop's slip comes to light through a motion that holds it, so only those cases hold
        // the rod.
        var held = line.Contains("Prop") ? """holds="rod" """ : "";
        folder.Put("motions/slips.xml", $"""
            {top}
              {line}
              <Motion name="slip" seconds="1"><At t="0" {held}/></Motion>
            </Motions>
            """);
        folder.Put("motions/names.tsv", "\nP\tslip\tpuppet\tslips/slip");
        var fresh = new World(new WorldSetup { Resources = new Assets(folder.Location) });
        // Making the character and playing are both inside the call, so the fault may come from
        // either.
        var fault = Assert.Throws<FileFault>(() => fresh.Make("Puppet").Add(new Character { Role = "P" }).Play("slip"));
        Assert.Contains(complaint, fault.Message);
    }

    [Fact]
    public void Only_what_crosses_its_clip_is_masked()
    {
        // At rest the pupil, 95 to 105, lies well inside the socket, 80 to 120, and needs no mask.
        // "aside" moves it by 20 to 115 to 125, across the edge.
        Assert.Null(Drawn().Mask.Picture);
        puppet.Play("aside");
        world.Run(0.2);
        Assert.NotNull(Drawn().Mask.Picture);
    }

    [Fact]
    public void A_held_drawing_stays_until_the_look_is_reset_and_then_it_blinks_by_itself()
    {
        puppet.Play("sleep");
        // "sleep" lasts 1 second; the lids must stay closed in the second after its end.
        world.Run(2);
        Assert.True(EyesAreClosed());
        puppet.ResetLook();
        // Steps through ten seconds at 60 frames each and counts the frames with closed eyes. The
        // lambda moves the world on, so the count must run through the sequence once.
        var closedFrames = Enumerable.Range(0, 600).Count(_ =>
        {
            world.Step();
            return EyesAreClosed();
        });
        // The lower end proves that it blinks, the upper that the eyes are not held closed: 30
        // frames are half a second out of ten.
        Assert.InRange(closedFrames, 10, 30);

        bool EyesAreClosed() => Drawn().Picture.Name == "puppet/eyes:closed";
    }

    [Fact]
    public void Every_animation_of_the_game_plays_and_is_drawn()
    {
        var (stage, cast, list) = (new World(new WorldSetup { Resources = Stage.Everything }), Cast.Of(Stage.Everything), new DrawList());
        foreach (var role in cast.Roles)
        {
            var character = stage.Make(role).Add(new Character { Role = role });
            // A dive or a jump may be out of sight at any one moment.
            foreach (var name in cast.NamesOf(role))
            {
                var quarter = character.Play(name)!.Length / 4;
                // Looks at a quarter, a half and three quarters of the motion and keeps the
                // largest number of quads, so one moment out of sight is no failure.
                var quads = Enumerable.Range(0, 3).Max(_ => DrawnAfter(quarter));
                var waitsUnderWater = name == "Dolphin_Ring_Jump_Idle";
                Assert.True(quads <= 60 && (quads > 0 || waitsUnderWater), $"{role} is drawn in {quads} pieces during {name}.");
            }
            // Without this the quads of the earlier roles would be counted with those of the next.
            character.Object.On = false;
        }

        // Moves the shared stage on before it counts, so successive calls look at successive
        // moments.
        int DrawnAfter(float seconds)
        {
            stage.Run(seconds);
            return list.Of(stage).Length;
        }
    }

    /// <summary>
    /// Fails unless exactly one quad is drawn, which holds for the puppet whether its eyes are open
    /// or closed.
    /// </summary>
    Quad Drawn() => Assert.Single(new DrawList().Of(world).ToArray());
}
