/*
 * Checks how content packs and the story film get from a delivery folder or a web address into the
 * data folder, and what stays usable when the source, the network, the disk space or the copy
 * fails. Deliver lays out a pack of two files, NewWorld joins the delivery folder, a data folder
 * and the scripted platform, and Fetch or ResourcesWith steps that World until the request is
 * done. A further World over the same data folder plays the part of a later start. xUnit makes a
 * new instance for each case, so folders, platform and heard events do not carry over.
 */
namespace Orlenta.Tests;

public sealed class PackTests : IDisposable
{
    /// <summary>
    /// Listed in the order in which the start has to ask for them. The test intersects what it
    /// heard with this list, which keeps the order of the hearing and drops other packs.
    /// </summary>
    const string Known =
        "zibboroomrewamp mode_fishing mode_wordsequence mode_egganddino mode_digraphsrocket mode_cvccwords zibbogarden speechfounder";

    const string FilmAddress = "https://example.com/common-asset/wendaroeducation.mp4";

    readonly ScratchFolder delivery = new(), data = new();
    readonly RememberingPlatform machine = new();
    readonly List<string> heard = [];

    [Fact]
    public void A_pack_comes_with_true_progress_and_then_needs_neither_its_source_nor_a_network()
    {
        Deliver("certificates_3");
        var loader = Start<AllInOneAssetBundleManager>();
        loader.StartRoutine(loader.DownloadBundleFromCache("certificates_3", came => heard.Add($"{came}")));
        // A short run must leave the copying part-way: the bounds catch a progress that stays at 0
        // as well as one that jumps to 100.
        loader.World.Run(0.15);
        Assert.InRange(loader.downloadingProgress, 30, 60);
        loader.World.Run(1);
        // The text is asked for as Greeting although the file is greeting.txt, so the lookup has
        // to ignore case. Single also fails if the callback came twice.
        Assert.Equal(("True", "hello"), (heard.Single(), loader.World.Resources.Text("Greeting")));

        Directory.Delete(delivery["certificates_3"], recursive: true);
        machine.IsOnline = false;
        Assert.Equal("hello", ResourcesWith("certificates_3").Text("greeting"));
    }

    [Theory, InlineData(true), InlineData(false)]
    public void An_update_brings_what_is_new_and_takes_what_it_dropped(bool inBackground)
    {
        Deliver("speechfounder");
        ResourcesWith("speechfounder", inBackground);
        File.Delete(delivery["speechfounder/large.txt"]);
        delivery.Put("speechfounder/greeting.txt", "good morning");
        ResourcesWith("speechfounder", inBackground);
        // Without the delivery the last World sees only the stored copy, so an old greeting or a
        // leftover large.txt would show here.
        Directory.Delete(delivery["speechfounder"], recursive: true);
        var updated = ResourcesWith("speechfounder", inBackground);
        Assert.Equal(("good morning", null), (updated.Text("greeting"), updated.Text("large")));
    }

    [Theory, InlineData("missing"), InlineData("cut in half"), InlineData("zeros")]
    public void A_damaged_copy_is_made_anew_and_nobody_who_plays_meanwhile_notices(string damage)
    {
        Deliver("speechfounder");
        var running = ResourcesWith("speechfounder");
        var copy = new FileInfo(data["packs/speechfounder/greeting.txt"]);
        // The write time is put back after the damage, so a newer time cannot give it away. With
        // "zeros" the length stays the same too, and only the content differs.
        var time = copy.LastWriteTimeUtc;
        if (damage == "missing") copy.Delete();
        else File.WriteAllBytes(copy.FullName, new byte[damage == "zeros" ? copy.Length : copy.Length / 2]);
        if (copy.Exists) copy.LastWriteTimeUtc = time;
        Assert.Equal("hello", running.Text("greeting"));

        Assert.Equal("hello", ResourcesWith("speechfounder").Text("greeting"));
        // A further start without the source proves that the repair reached the data folder and
        // was not merely read from the delivery.
        Directory.Delete(delivery["speechfounder"], recursive: true);
        Assert.Equal("hello", ResourcesWith("speechfounder").Text("greeting"));
    }

    [Theory, InlineData(true, true), InlineData(true, false), InlineData(false, true), InlineData(false, false)]
    public void A_link_in_a_pack_is_refused_and_nothing_that_only_has_the_attribute_of_one(bool isStored, bool inOneDrive)
    {
        // ReparsePoint is the attribute that links carry. An ordinary pack must still be accepted
        // when the disk shows it.
        if (inOneDrive) machine.DiskAttributes = FileAttributes.ReparsePoint;
        var keptIn = isStored ? data.Files : new DataFolder();
        Deliver("speechfounder");
        Assert.Null(Fetch("speechfounder", NewWorld(keptIn)).Error);

        var complaints = Complaints.Heard();
        delivery.Put("secrets/secret.txt", "");
        // The link leads out of the pack to a sibling folder. Both the error and the single
        // complaint have to name it.
        Directory.CreateSymbolicLink(delivery["speechfounder/sounds"], delivery["secrets"]);
        Assert.Contains("sounds", Fetch("speechfounder", NewWorld(keptIn)).Error);
        Assert.Contains("sounds", Assert.Single(complaints));
    }

    [Fact]
    public void While_a_delivered_file_cannot_be_read_the_copy_from_before_serves_and_without_one_the_pack_is_asked_for_again()
    {
        Deliver("speechfounder");
        using var newHome = new ScratchFolder();
        // The first World shares the data folder that is filled next; the second has a folder of
        // its own without any copy, so it has nothing to fall back on.
        var (known, first) = (NewWorld(), NewWorld(newHome.Files));
        ResourcesWith("speechfounder");
        using (File.Open(delivery["speechfounder/greeting.txt"], FileMode.Open, FileAccess.ReadWrite, FileShare.None))
        {
            Assert.Null(Fetch("speechfounder", known).Error);
            Assert.Equal("hello", known.Resources.Text("greeting"));
            Assert.NotNull(Fetch("speechfounder", first).Error);
        }
        // The same World asks again, so the failure must not have been remembered as final.
        Assert.Null(Fetch("speechfounder", first).Error);
    }

    [Fact]
    public void A_failed_pack_can_be_asked_for_again_and_only_one_request_runs()
    {
        machine.FreeMegabytes = 0;
        var packs = Start<AssetBundleManager>();
        AssetBundleManager.OnBundleDownload.Add((pack, came) => heard.Add($"{pack.Name} {came} {pack.IsAvailable}"));
        // Asking whether the pack is there also requests it. The first call gives false, so the
        // second is evaluated too, and the single False line in heard shows that both led to one
        // request.
        Assert.False(packs.IsSpeechBundleDownloaded() || packs.IsSpeechBundleDownloaded());
        packs.World.Run(1);
        Assert.False(packs.IsRequested(ContentPack.Speech));

        Deliver("speechfounder");
        Assert.False(packs.IsSpeechBundleDownloaded());
        packs.World.Run(1);
        Assert.True(packs.IsSpeechBundleDownloaded() && ContentPack.Speech.IsAvailable);
        // While the callback runs, IsAvailable is still false even after a success; listeners have
        // to go by the second argument.
        Assert.Equal(["speechfounder False False", "speechfounder True False"], heard);
    }

    /// <summary>
    /// Offline, 500 free megabytes are just enough for the five mode packs. At 499 only
    /// mode_fishing is left, the one whose preference is set to 1 below.
    /// </summary>
    [Theory]
    [InlineData(true, 500, Known)]
    [InlineData(false, 500, "mode_fishing mode_wordsequence mode_egganddino mode_digraphsrocket mode_cvccwords")]
    [InlineData(false, 499, "mode_fishing")]
    public void The_start_asks_for_what_the_device_has_or_can_take(bool isOnline, int freeMegabytes, string expected)
    {
        (machine.IsOnline, machine.FreeMegabytes) = (isOnline, freeMegabytes);
        new Preferences(data.Files).SetInt("isFishModeAvilable", 1);
        var packs = Start<AssetBundleManager>();
        // Added after Start and still in time for the first name, because the requests begin in
        // World.Run.
        AssetBundleManager.OnBundleRequested.Add(pack => heard.Add(pack.Name));
        packs.World.Run(5);
        // Later packs may be asked for too.
        Assert.Equal(expected, string.Join(' ', heard.Intersect(Known.Split(' '))));
    }

    [Fact]
    public void The_story_film_is_kept_only_when_it_came_whole()
    {
        var story = Start<OurStoryDownloadController>();
        story.World.Run(1);
        // The .new names are gathered inside the callback: no part-written file may be left by
        // then, after a failure either, so both lines end with the space.
        OurStoryDownloadController.OnVideoDownloadCompleted.Add(came =>
            heard.Add($"{came} {string.Concat(data.Files.Names(".new"))}"));
        // The first stream announces 3 bytes and gives 1, the second gives its full 3. The check
        // at the top of the second round shows that the broken film does not count as present.
        foreach (var film in (Stream[])[new CutShort(), new MemoryStream([1, 2, 3])])
        {
            Assert.False(story.isVideoDownloadAtPath());
            machine.Web[FilmAddress] = () => film;
            story.DownloadVideoFromServer();
            while (story.isVideoCurrentDownload) story.World.Step();
        }
        Assert.Equal(["False ", "True "], heard);
        Assert.Equal([1, 2, 3], File.ReadAllBytes(story.videopath));
    }

    [Theory]
    [InlineData(""), InlineData("http://example.com/film.mp4")]
    public void A_download_without_an_https_address_fails_at_once(string address)
    {
        // The address does have an answer, so the failure comes from the address itself. It must
        // be there without a single step or wait.
        machine.Web[address] = () => new MemoryStream([1]);
        Assert.True(Fetch(address, megabytes: 1) is { IsDone: true, Succeeded: false });
    }

    /// <summary>
    /// The film is expected to have 1 megabyte. The first case sends 1 &lt;&lt; 20 = 1,048,576
    /// bytes and arrives, the second sends twice that, and the third has only 1 megabyte free,
    /// which is too little. A freeMegabytes of 0 leaves the platform's own figure.
    /// </summary>
    [Theory]
    [InlineData(1, 0, true), InlineData(2, 0, false), InlineData(1, 1, false)]
    public async Task A_download_ends_when_the_server_falls_silent_or_never_ends(int megabytes, int freeMegabytes, bool arrives)
    {
        if (freeMegabytes > 0) machine.FreeMegabytes = freeMegabytes;
        machine.Web[FilmAddress] = () => new MemoryStream(new byte[megabytes << 20]);
        Assert.Equal(arrives, await End(Fetch(FilmAddress, megabytes: 1)));
        machine.Web[FilmAddress] = () => new Silent();
        Assert.False(await End(Fetch(FilmAddress, megabytes: 1)));
        // A film that came whole must survive the failed second download, and a failure alone must
        // leave nothing whose name begins with film.
        Assert.Equal(arrives ? ["film.mp4"] : [], Directory.GetFiles(data.Location, "film*").Select(Path.GetFileName));

        static async Task<bool> End(Download download)
        {
            while (!download.IsDone) await Task.Delay(10);
            return download.Succeeded;
        }
    }

    [Fact]
    public void No_two_packs_hold_a_file_of_one_path_and_none_ships_too()
    {
        const string MayRepeat = "motions/names.tsv";
        // The shipped assets are compared along with the packs, and without regard to case, so
        // paths that differ only in case count as the same.
        var all = new WorldSetup().DeliveredPacks.Prepend(Assets.Shipped).SelectMany(folder => folder.Paths("", ""));
        Assert.Empty(all.Where(path => path != MayRepeat).GroupBy(path => path, StringComparer.OrdinalIgnoreCase)
            .Where(same => same.Count() > 1).Select(same => same.Key));
    }

    public void Dispose()
    {
        data.Dispose();
        delivery.Dispose();
    }

    /// <summary>
    /// Worlds of one test share the platform object, so a change to it also reaches a World that is
    /// already running.
    /// </summary>
    World NewWorld(DataFolder? keptIn = null, bool inBackground = false) => new(new WorldSetup
    {
        Files = keptIn ?? data.Files, PackDelivery = delivery.Location, Platform = machine, WorksInBackground = inBackground,
    });

    T Start<T>() where T : Component, new() => NewWorld().Make("Packs").Add<T>();

    Download Fetch(string address, int megabytes) =>
        new(NewWorld(), address, "film.mp4", megabytes, patience: TimeSpan.FromSeconds(0.5));

    /// <summary>
    /// Returns once the request is done, whether it succeeded or not; Error is null after a
    /// success.
    /// </summary>
    static PackRequest Fetch(string name, World world)
    {
        var request = world.Packs.Request(name);
        while (!request.IsDone) world.Step();
        return request;
    }

    Assets ResourcesWith(string pack, bool inBackground = false)
    {
        var world = NewWorld(inBackground: inBackground);
        Assert.Null(Fetch(pack, world).Error);
        return world.Resources;
    }

    void Deliver(string name)
    {
        delivery.Put($"{name}/greeting.txt", "hello");
        delivery.Put($"{name}/large.txt", new string('x', 1_500_000));
    }

    /// <summary>
    /// The read at position 0 gives the one byte. Later reads wait until they are cancelled, so
    /// only a download that cancels them can end.
    /// </summary>
    sealed class Silent() : MemoryStream([1])
    {
        public override async ValueTask<int> ReadAsync(Memory<byte> buffer, CancellationToken stop = default)
        {
            if (Position > 0) await Task.Delay(Timeout.Infinite, stop);
            return await base.ReadAsync(buffer, stop);
        }
    }

    sealed class CutShort() : MemoryStream([1])
    {
        public override long Length => 3;
    }
}
