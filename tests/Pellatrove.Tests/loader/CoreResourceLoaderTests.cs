using System.IO;
using System.Threading;
using pellatrove.assets;
using pellatrove.loader.nativeLoaders;
using pellatrove.loader.resourceDecoders;
using pellatrove.misc;
using Platform;
using quorlin.textures;
using Xunit;

namespace pellatrove.loader;

public class CoreResourceLoaderTests
{
    const string PATH = "locale/en.txt";

    [Theory]
    [InlineData("AUTO", true, "2", "2", "cached")]
    [InlineData("NETWORK_CHECK_VERSION", true, "2", "2", "shipped")]
    [InlineData("AUTO", true, "1", "1", "shipped")]
    [InlineData("AUTO", false, "1", "1", "cached")]
    [InlineData("AUTO", false, "1", "2", "shipped")]
    [InlineData("FORCE_NETWORK", false, null, "1", "shipped")]
    [InlineData("FORCE_NETWORK", false, "1", null, "cached")]
    [InlineData("FORCE_NETWORK", true, "2", "2", "downloaded")]
    [InlineData("AUTO", true, "1", null, "downloaded")]
    public void Each_resource_comes_from_the_best_place(string flag, bool isOnline, string? cached, string? shipped, string expected)
    {
        using var test = new LoadingFixture(isOnline);
        ApplicationConfig.getInstance().versionsFactory.setConfiguration(new ValueMap { [PATH] = "2" });
        if (cached != null) LoadingFixture.keep(PATH, cached, "cached");
        if (shipped != null) test.ship(PATH, shipped, "shipped");
        test.web.Answer = static (_, _) => new MemoryWebCall { Text = "downloaded" };

        test.loader.addLib(PATH, "en", test, flag);
        test.finish();

        Assert.Equal([expected, "complete"], test.news);
        Assert.All(test.web.Asked, static asked => Assert.Equal("http://game/locale/en.txt?v=2", asked.Url));
    }

    [Theory]
    [InlineData("404", "cached")]
    [InlineData("<html>", "cached")]
    [InlineData("<html>", "shipped")]
    public void A_bad_download_gives_way_to_an_older_copy(string answer, string copy)
    {
        using var test = new LoadingFixture { accepts = static text => !text.StartsWith('<') };
        ApplicationConfig.getInstance().versionsFactory.setConfiguration(new ValueMap { [PATH] = "2" });
        if (copy == "cached") LoadingFixture.keep(PATH, "1", "cached");
        test.ship(PATH, "1", "shipped");
        test.web.Answer = (_, _) => new MemoryWebCall { Text = answer, Error = answer == "404" ? answer : null };

        test.loader.addLib(PATH, "en", test, ResourceLoadParams.NETWORK_CHECK_VERSION);
        test.finish();

        Assert.Equal(["failed", copy, "complete"], test.news);
        Assert.Equal(copy == "cached" ? "1" : "", LocalResourceManager.getVersion(PATH));
    }

    [Fact]
    public void Downloads_are_kept_for_players_without_a_connection()
    {
        using var test = new LoadingFixture();
        test.web.Answer = static (_, _) => new MemoryWebCall { Text = "downloaded" };
        test.loader.addLib(PATH, "en", test);
        test.finish();
        test.connection.manualAvaliable = false;
        test.loader.removeAll();

        test.loader.addLib(PATH, "en", test);
        test.finish();

        Assert.Single(test.web.Asked);
        Assert.Equal(["downloaded", "complete", "downloaded", "complete"], test.news);
    }

    /// <summary>Else the player would be sent to look after his connection.</summary>
    [Fact]
    public void A_damaged_catalogue_is_named()
    {
        using var test = new LoadingFixture();
        ((MemoryShippedFiles)Host.Shipped).Add("Embed/embed_resources.json", """{"a.zip": {""");
        Assert.Contains("embed_resources.json", Assert.Throws<InvalidDataException>(() => test.loader.addLibWithParams(PATH, new ResourceLoadParams())).Message);
    }

    [Fact]
    public void A_damaged_download_is_fetched_anew()
    {
        using var test = new LoadingFixture { accepts = static text => text != "damaged" };
        LoadingFixture.keep(PATH, "app", "damaged");
        test.web.Answer = static (_, _) => new MemoryWebCall { Text = "whole" };

        test.loader.addLib(PATH, "en", test);
        test.finish();

        Assert.Equal(["failed", "whole", "complete"], test.news);
        Assert.Equal("whole"u8, LocalResourceManager.getFile(PATH));
    }

    /// <summary>Of whatever kind: texts, layouts, pictures or levels.</summary>
    [Fact]
    public void A_pack_with_a_single_wrong_bit_gives_way_to_a_whole_one()
    {
        using var test = new LoadingFixture();
        var pack = Pack.of(("en.json", "{\"hello\": \"Hello\"}"));
        byte[] damaged = [.. pack];
        damaged[damaged.AsSpan().IndexOf("en.json"u8) + 12] ^= 1;
        LocalResourceManager.saveOrUpdateFile("a.zip", damaged, "app");
        test.web.Answer = (_, _) => new MemoryWebCall { Bytes = pack };

        test.loader.addLib("a.zip", "a", test);
        test.finish();

        Assert.Equal(["failed", nameof(quorlin.ZipAssetWrapper), "complete"], test.news);
        Assert.Equal(pack, LocalResourceManager.getFile("a.zip"));
    }

    [Fact]
    public void What_is_nowhere_is_asked_for_until_it_comes()
    {
        using var test = new LoadingFixture();
        var isThere = false;
        test.web.Answer = (url, _) => isThere ? new MemoryWebCall { Text = url } : new MemoryWebCall { Error = "No network" };
        test.loader.addLib("a.json", "a", test);
        test.loader.addLib("b.json", "b", test);
        for (var frame = 0; frame < 60; frame++) Host.Step();
        Assert.Equal(["failed", "failed"], test.news);

        isThere = true;
        test.finish();
        Assert.Equal(["complete", "http://game/a.json?v=app", "http://game/b.json?v=app"], test.news.Skip(2).Order(StringComparer.Ordinal));
    }

    [Fact]
    public void Packs_load_five_at_a_time()
    {
        using var test = new LoadingFixture();
        var progress = 0;
        test.loader.addEventListener(CoreResourceLoader.PROGRESS, _ => progress++);
        foreach (var name in "abcdefg")
            test.shipLibrary($"{name}.zip");
        foreach (var name in "abcdefg")
            test.loader.addLib($"{name}.zip", $"{name}", test);

        for (var frame = 0; frame < 27; frame++) Host.Step();
        Assert.Equal(5, test.news.Count);
        Assert.InRange(test.finish(), 24, 27);
        Assert.Equal(8, test.news.Count);
        // 24 while each loads, and one when it is there.
        Assert.Equal(7 * 25, progress);
    }

    [Fact]
    public void The_progress_of_an_expected_pack_passes_before_somebody_waits_for_it()
    {
        byte[] emptyArchive = [.. "PK\x5\x6"u8, .. new byte[18]];
        using var test = new LoadingFixture();
        var progress = 0;
        test.loader.addEventListener(CoreResourceLoader.PROGRESS, _ => progress++);
        test.ship("a.zip", "app", emptyArchive);
        test.ship("b.zip", "app", emptyArchive);

        EmbedLoadingItem.expect("a.zip");
        for (var frame = 0; frame < 20; frame++) Host.Step();
        test.loader.addLib("a.zip", "a", test);
        test.finish();
        Assert.Equal(1, progress);
        Assert.Equal(0.96, test.loader.embedLoader.getProgress(), 0.001);

        test.loader.addLib("b.zip", "b", test);
        test.finish();
        Assert.Equal(1 + 25, progress);
        Assert.Equal([nameof(quorlin.ZipAssetWrapper), "complete", nameof(quorlin.ZipAssetWrapper), "complete"], test.news);
    }

    [Fact]
    public void Equal_requests_share_one_load()
    {
        using var test = new LoadingFixture();
        test.web.Answer = static (_, _) => new MemoryWebCall { Text = "text" };
        test.loader.addLib(PATH, "en", test);
        test.loader.addLib(PATH, "en", test);
        test.finish();
        Assert.Equal(["text", "complete"], test.news);

        test.loader.addLib(PATH, "en", test, ResourceLoadParams.FORCE_NETWORK);
        Assert.Equal(["text", "complete", "text"], test.news);
        test.finish();
        Assert.Single(test.web.Asked);
    }

    [Fact]
    public void Those_who_wait_learn_that_loading_was_ended()
    {
        using var test = new LoadingFixture();
        test.web.Answer = static (_, _) => new MemoryWebCall { Done = false };
        test.loader.addLib("a.json", "a", test);
        Host.Step();

        test.loader.removeAll();

        Assert.Equal(["complete", "failed"], test.news);
    }

    [Fact]
    public void What_comes_after_loading_was_ended_is_thrown_away()
    {
        using var test = new LoadingFixture();
        test.ship(PATH, "app", "text");
        test.loader.addLib(PATH, "en", test);
        Host.Step();
        test.loader.removeAll();

        for (var frame = 0; frame < 100; frame++)
        {
            Host.Step();
            Thread.Sleep(1);
        }
        Assert.Equal(["complete", "failed"], test.news);

        test.loader.addLib(PATH, "en", test);
        test.finish();
        Assert.Equal(["text", "complete"], test.news.Skip(2));
    }

    [Fact]
    public void A_picture_that_its_user_threw_away_is_loaded_again()
    {
        using var test = new LoadingFixture();
        var file = Picture.FromPixels(1, 1, [Rgba8.White]).ToPng();
        test.web.Answer = (_, _) => new MemoryWebCall { Bytes = file };
        var user = new PictureUser();
        for (var i = 1; i <= 2; i++)
        {
            test.loader.addLib("back.png", "back", user);
            test.finish();
            Assert.Equal(i, user.count);
        }
    }

    [Theory]
    [InlineData("""..\..\x.json""")]
    [InlineData("..")]
    [InlineData("/versions.json")]
    [InlineData("Versions.json.new")]
    [InlineData("http://net/photo.jpg?id=1")]
    public void Names_from_outside_stay_in_the_folder(string id)
    {
        using var test = new LoadingFixture();

        LoadingFixture.keep(id, "1", "content");

        var files = Directory.GetFiles(Host.Folders.Saves, "*", SearchOption.AllDirectories);
        Assert.Equal(2, files.Length);
        Assert.All(files, static file => Assert.Equal("resources", Path.GetFileName(Path.GetDirectoryName(file))));
        Assert.Equal("content"u8, LocalResourceManager.getFile(id));
    }

    sealed class PictureUser : IResourceDecoder
    {
        public int count;

        public void decode(object? item, string libId)
        {
            var picture = (NativeTextureWrapper)item!;
            Assert.False(picture.mMainTex.Removed);
            picture.dispose();
            count++;
        }

        public void failed(string libId) => Assert.Fail(libId);
    }
}
