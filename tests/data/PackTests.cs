namespace Orlenta.Tests;

public sealed class PackTests : IDisposable
{
    const string FilmAddress = "https://example.com/common-asset/wendaroeducation.mp4";

    readonly ScratchFolder delivery = new(), data = new();
    readonly RememberingPlatform machine = new();
    readonly DataFolder files;
    readonly List<string> heard = [];

    public PackTests() => files = DataFolder.Open(data.Location)!;

    [Fact]
    public void A_pack_comes_with_true_progress_and_then_needs_neither_its_source_nor_a_network()
    {
        Deliver("certificates_3");
        var loader = Start<AllInOneAssetBundleManager>();
        Assets? pack = null;
        loader.StartRoutine(loader.DownloadBundleFromCache("certificates_3", arrived => pack = arrived));
        loader.World.Run(0.15);
        Assert.InRange(loader.downloadingProgress, 30, 60);
        loader.World.Run(1);
        Assert.Equal("hello", pack?.Text("Greeting"));

        Directory.Delete(delivery["certificates_3"], recursive: true);
        machine.IsOnline = false;
        Assert.Equal("hello", Fetch("certificates_3").Pack?.Text("greeting"));
    }

    [Theory]
    [InlineData("greeting.txt\nlost.txt"), InlineData("../secret.txt")]
    public void A_pack_with_a_faulty_list_fails(string list)
    {
        Deliver("faulty");
        delivery.Put("secret.txt", "");
        delivery.Put("faulty/pack.txt", list);
        Assert.NotNull(Fetch("faulty").Error);
    }

    [Fact]
    public void A_failed_pack_can_be_asked_for_again_and_only_one_request_runs()
    {
        machine.FreeMegabytes = 0;
        var packs = Start<AssetBundleManager>();
        AssetBundleManager.OnBundleDownload.Add((pack, came) => heard.Add($"{pack.Name} {came} {pack.IsAvailable}"));
        Assert.False(packs.IsSpeechBundleDownloaded() || packs.IsSpeechBundleDownloaded());
        packs.World.Run(1);
        Assert.False(packs.IsRequested(ContentPack.Speech));

        Deliver("speechfounder");
        Assert.False(packs.IsSpeechBundleDownloaded());
        packs.World.Run(1);
        Assert.True(packs.IsSpeechBundleDownloaded() && ContentPack.Speech.IsAvailable);
        Assert.Equal(["speechfounder False False", "speechfounder True False"], heard);
    }

    [Theory]
    [InlineData(true, 500, "zibboroomrewamp mode_fishing mode_wordsequence mode_egganddino"
        + " mode_digraphsrocket mode_cvccwords zibbogarden speechfounder")]
    [InlineData(false, 500, "mode_fishing mode_wordsequence mode_egganddino mode_digraphsrocket mode_cvccwords")]
    [InlineData(false, 499, "mode_fishing")]
    public void The_start_asks_for_what_the_device_has_or_can_take(bool isOnline, int freeMegabytes, string expected)
    {
        (machine.IsOnline, machine.FreeMegabytes) = (isOnline, freeMegabytes);
        new Preferences(files).SetInt("isFishModeAvilable", 1);
        var packs = Start<AssetBundleManager>();
        AssetBundleManager.OnBundleRequested.Add(pack => heard.Add(pack.Name));
        packs.World.Run(5);
        Assert.Equal(expected, string.Join(' ', heard));
    }

    [Fact]
    public void The_story_film_is_kept_only_when_it_came_whole()
    {
        var story = Start<OurStoryDownloadController>();
        story.World.Run(1);
        OurStoryDownloadController.OnVideoDownloadCompleted.Add(came =>
            heard.Add($"{came} {string.Concat(files.Names(".new"))}"));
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
        machine.Web[address] = () => new MemoryStream([1]);
        Assert.True(new Download(NewWorld(), address, "film.mp4") is { IsDone: true, Succeeded: false });
    }

    [Fact]
    public void Every_delivered_pack_lists_exactly_its_files()
    {
        var packs = Directory.GetDirectories(new WorldSetup().PackDelivery);
        Assert.NotEmpty(packs);
        foreach (var pack in packs)
        {
            Assert.Equal(File.ReadAllLines(Path.Combine(pack, Packs.ListName)).Append(Packs.ListName).Order(),
                Directory.GetFiles(pack, "*", SearchOption.AllDirectories)
                    .Select(file => Path.GetRelativePath(pack, file).Replace('\\', '/')).Order());
        }
    }

    public void Dispose()
    {
        files.Dispose();
        data.Dispose();
        delivery.Dispose();
    }

    World NewWorld() => new(new WorldSetup { Files = files, PackDelivery = delivery.Location, Platform = machine });

    T Start<T>() where T : Component, new() => NewWorld().Make("Packs").Add<T>();

    PackRequest Fetch(string name)
    {
        var world = NewWorld();
        var request = world.Packs.Request(name);
        world.Run(1);
        return request;
    }

    void Deliver(string name)
    {
        delivery.Put($"{name}/greeting.txt", "hello");
        delivery.Put($"{name}/large.txt", new string('x', 1_500_000));
        delivery.Put($"{name}/pack.txt", "greeting.txt\nlarge.txt\n");
    }

    sealed class CutShort() : MemoryStream([1])
    {
        public override long Length => 3;
    }
}
