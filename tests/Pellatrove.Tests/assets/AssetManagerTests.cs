/*
 * Builds small zip packs in memory and loads them through AssetManager as the game does, to see
 * how files become textures, atlases or plain files and when assets are thrown away. The manager
 * and the embedded assets are static, so the constructor starts a headless host and resets the
 * latter, and Dispose clears the manager before the host goes.
 */
using System.IO;
using pellatrove.quorlin;
using Platform;
using quorlin.textures;
using Xunit;

namespace pellatrove.assets;

public sealed class AssetManagerTests : IDisposable
{
    /// <summary>
    /// The only hole is the name of the region, which lets a test find out from which file an atlas
    /// came.
    /// </summary>
    const string ATLAS = """<TextureAtlas><SubTexture name="{0}" x="0" y="0" width="1" height="1"/></TextureAtlas>""";

    public AssetManagerTests()
    {
        Host.Start(HostMode.Headless);
        EmbedManager.reset();
    }

    public void Dispose()
    {
        AssetManager.reset();
        Host.Reset();
    }

    [Fact]
    public void A_pack_is_found_by_the_names_of_its_files()
    {
        // An empty text for a png makes a real picture. The name b.c.png has a second dot and
        // stays a plain file, and neither atlas4.xml nor atlas.xml has a picture beside it.
        var library = add("ui", ("a.png", ""), ("b.c.png", "no picture"), ("notes.txt", "text"), ("atlas1.xml", atlas("one")), ("atlas1.png", ""),
            ("atlas2.xml", atlas("two")), ("atlas2.png", ""), ("atlas4.xml", atlas("four")), ("atlas.xml", atlas("none")));

        Assert.True(library.isReady);
        Assert.Equal(["b.c.png", "notes.txt"], library.getFileNames()!);
        Assert.Equal("text", library.getFile("notes.txt"));
        var missing = EmbedManager.getInstance().getMissingTexture();
        Assert.NotSame(missing, library.getTexture("a"));
        // An unknown name gives the shared placeholder and not null, so callers can show the
        // result at once.
        Assert.Same(missing, library.getTexture("b"));
        var atlases = library.getAtlas()!;
        Assert.Equal([true, true, false, false],
            Array.ConvertAll(["one", "two", "four", "none"], name => atlases.getTexture(name, allowNull: true) != null));
        Assert.Null(library.createRigwellAnimationClip("cat"));
    }

    /// <summary>One unfinished library would hold up every later screen.</summary>
    [Fact]
    public void A_pack_with_a_broken_skeleton_leaves_nothing_behind()
    {
        // The question marks can't be read as a skeleton. The library has to be taken out again
        // when loading throws, or isAllReady would stay false.
        Assert.Throws<InvalidDataException>(() => add("cats", ("skeleton.amf3", "?"), ("texture.amf3", "?"), ("texture.png", "")));
        Assert.Null(AssetManager.getByName("cats"));
        Assert.True(AssetManager.isAllReady());
    }

    [Fact]
    public void The_placeholder_outlives_those_who_show_it()
    {
        var missing = EmbedManager.getInstance().getMissingTexture();
        add("broken", ("atlas.xml", atlas("one")));
        AssetManager.removeAssetLibrary("broken");
        // The placeholder is shared by whoever lacks a picture, so removing one library must not
        // remove its texture.
        Assert.False(missing.texture!.Removed);
    }

    [Fact]
    public void The_last_user_of_an_asset_throws_it_away()
    {
        var picture = Picture.FromPixels(1, 1, [Rgba8.White]);
        AssetManager.lockAsset("back");
        AssetManager.lockAsset("back");
        // A texture and, on the next line, a library go under the same name, and share its locks.
        AssetManager.addTexture("back", QuorlinTexture.fromBitmapData(NativeTextureWrapper.getTextureWrapper(picture)));
        add("back", ("a.txt", ""));

        // Two locks are held, so the first release only counts down. The second throws away the
        // library and leaves the picture, which a third release then removes.
        Assert.False(AssetManager.unlockAsset("back"));
        Assert.True(AssetManager.unlockAsset("back"));
        Assert.Null(AssetManager.getByName("back"));
        Assert.False(picture.Removed);
        Assert.True(AssetManager.unlockAsset("back"));
        Assert.True(picture.Removed);
        Assert.Null(AssetManager.getTexture("back"));
    }

    static AssetsLibrary add(string name, params (string, string)[] files) =>
        AssetManager.addAssetsFromAsset(name, new ZipAssetWrapper(Pack.of(files)));

    static string atlas(string region) => string.Format(ATLAS, region);
}
