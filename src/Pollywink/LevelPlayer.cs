using System.Globalization;
using System.IO;
using injection;
using pellatrove;
using pellatrove.graphics;
using pellatrove.graphics.pools;
using pellatrove.quorlin;
using Platform;
using pollywink.graphics;
using quorlin;
using quorlin.display;

namespace pollywink;

/// <summary>Plays the levels that come with the game, one after another.</summary>
[NotBuiltYet]
public sealed class LevelPlayer : Script
{
    /// <summary>In the archives, a digest stands before the text of a level.</summary>
    const int DIGEST_LENGTH = 32;

    public static int firstLevel = 1;

    /// <summary>-1 draws another one for each level.</summary>
    public static int seed = -1;

    readonly Sprite _root = new();
    IContext _application;
    LevelScreen _screen;
    int _level;
    (int width, int height) _size;

    public override void Woken()
    {
        _ = new Quorlin(_root);
        new PollywinkStoneAssets().configure();
        while (!ArmaturePool.ready) ArmaturePool.warmUpNext(100);
        while (!EffectsPool.ready) EffectsPool.warmUpNext(100);
        _application = LevelScreen.createApplication();
        play(firstLevel);
    }

    public override void EachFrame()
    {
        if (_size != (Surface.Width, Surface.Height)) resize();
        if (_screen.end != 0 && Pointer.WentDown) play(_screen.end > 0 ? _level + 1 : _level);
    }

    void play(int level)
    {
        _screen?.dispose();
        _level = read(level) == null ? 1 : level;
        var source = read(_level)!;
        var builder = FieldBuilderDO.from(source);
        (builder.levelForAnalytics, builder.replaySeed) = (_level, seed);
        _screen = new LevelScreen(_application, source, builder);
        _root.addChild(_screen);
        resize();
        _screen.start();
    }

    void resize()
    {
        _size = (Surface.Width, Surface.Height);
        Eye.HalfHeight = Surface.Height / 2;
        Eye.Place = new Vec3(Surface.Width * 0.5f, -Surface.Height * 0.5f);
        _screen.resize(Surface.Width, Surface.Height);
    }

    /// <summary>None when the game has no such level.</summary>
    public static DataSources? read(int level)
    {
        for (var location = 1; Host.Shipped.Bytes($"Embed/locations_zip/location_{location}") is { } bytes; location++)
        {
            var archive = new ZipAssetWrapper(bytes);
            var text = archive.getText($"level_{level}_ab0.xml");
            archive.dispose();
            if (string.IsNullOrEmpty(text)) continue;

            var source = new DataSources();
            source.parseData(text[DIGEST_LENGTH..]);
            return source;
        }
        return null;
    }
}
