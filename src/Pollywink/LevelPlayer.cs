using System.Diagnostics;
using System.Globalization;
using injection;
using pellatrove;
using pellatrove.assets;
using pellatrove.domain;
using pellatrove.graphics;
using pellatrove.graphics.pools;
using pellatrove.loader;
using pellatrove.loader.resourceDecoders;
using pellatrove.misc;
using pellatrove.quorlin;
using pellatrove.sound;
using Platform;
using pollywink.graphics;
using pollywink.ui.constructor.fonts;
using quorlin;
using quorlin.display;
using quorlin.utils;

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

    /// <summary>Seconds of a frame that are spent on filling the pools, while nothing moves yet.</summary>
    const double SLICE = 0.01;

    readonly Sprite _root = new();
    CoreLoader _loader;
    IContext? _application;
    LevelScreen? _screen;
    DataSources _source;
    int _level;
    (int width, int height) _size;

    string background => CoreLoader.PATH_BACK_LEVEL + _source.backgroundId.ToString(CultureInfo.InvariantCulture);

    public override void Woken()
    {
        _ = new Quorlin(_root);
        _ = new PollywinkBitmapFontsManager();
        Node.Add<RoutineScheduler>();
        ApplicationConfig.getInstance().init(new ValueMap { [ApplicationConfig.MOBILE] = true, [ApplicationConfig.LANG] = "en" });
        _loader = new CoreLoader();
        _loader.loader.addLib(CoreLoader.FONTS, CoreLoader.FONTS, new FontsDecoder());
        _loader.loadLanguage();
        _loader.loadFieldSound();
        _loader.loader.start();
        _loader.loadFieldGfxCore();
        Repository.getInstance().soundManager.init();
        load(firstLevel);
    }

    public override void EachFrame()
    {
        if (_screen == null)
        {
            if (isLoaded() && isWarm()) play();
            return;
        }
        if (_size != (Surface.Width, Surface.Height)) resize();
        if (_screen.end != 0 && Pointer.WentDown) load(_screen.end > 0 ? _level + 1 : _level);
    }

    void load(int level)
    {
        _screen?.dispose();
        _screen = null;
        if (_source != null)
        {
            _loader.loader.removeAll();
            AssetManager.removeTexture(background);
        }
        _level = read(level) == null ? 1 : level;
        _source = read(_level)!;
        _loader.loadFieldBackground(_source.backgroundId);
    }

    bool isLoaded() => AssetManager.getTexture(background) != null && AssetManager.getByName(CoreLoader.GFX) != null && _loader.levelSoundReady;

    /// <summary>Fills the pools a little further.</summary>
    bool isWarm()
    {
        if (StoneAssets.getInstance() == null) new PollywinkStoneAssets().configure();
        var began = Stopwatch.GetTimestamp();
        while (!ArmaturePool.ready || !EffectsPool.ready)
        {
            if (Stopwatch.GetElapsedTime(began).TotalSeconds > SLICE) return false;
            if (ArmaturePool.ready) EffectsPool.warmUpNext(1);
            else ArmaturePool.warmUpNext(1);
        }
        return true;
    }

    void play()
    {
        var builder = FieldBuilderDO.from(_source);
        (builder.levelForAnalytics, builder.replaySeed) = (_level, seed);
        _application ??= LevelScreen.createApplication();
        _screen = new LevelScreen(_application, _source, builder);
        _root.addChild(_screen);
        resize();
        _screen.start();
        Repository.getInstance().soundManager.playMusic(Sounds.GAME_PLAY_THEME);
    }

    void resize()
    {
        _size = (Surface.Width, Surface.Height);
        Eye.HalfHeight = Surface.Height / 2;
        Eye.Place = new Vec3(Surface.Width * 0.5f, -Surface.Height * 0.5f);
        _screen!.resize(Surface.Width, Surface.Height);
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
