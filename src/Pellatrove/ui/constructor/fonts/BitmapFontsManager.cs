using dorrel.console;
using pellatrove.assets;
using pellatrove.domain.singleton;
using pellatrove.quorlin;
using pellatrove.ui.constructor.data;
using pellatrove.utils;
using quorlin.errors;
using quorlin.text;
using quorlin.textures;
using vantex.errors;

namespace pellatrove.ui.constructor.fonts;

/// <summary>Knows the fonts of the game, and finds the right one for every text. A game lists its own.</summary>
public abstract class BitmapFontsManager : ISingleton
{
    const string CHANNEL = "BitmapFontsManager";
    const string ATLAS = "fontsAtlas";

    protected static BitmapFontsManager? _instance;

    protected TextureAtlas? _atlas;

    /// <summary>Held only while the fonts are made from it.</summary>
    protected IAssetWrapper? _assetLib;

    protected readonly List<BitmapFontConfig> _list = [];

    protected BitmapFontsManager()
    {
        if (_instance != null) throw new Error("Can't init BitmapFontsManager twice");

        initFontsConfigs();
        if (_list.Count == 0) throw new Error("Add at least one font config at initFontsConfigs function");
        _instance = this;
        SingletonManager.getInstance().addSingleton(this);
    }

    /// <summary>For the numbers that float over the board.</summary>
    public virtual string scoreTextFont => throw new AbstractMethodError("Override me");

    /// <summary>For the numbers of levels on the map.</summary>
    public virtual string locationLevelFont => throw new AbstractMethodError("Override me");

    /// <summary>For all other texts that no template describes.</summary>
    public virtual string defaultFont => throw new AbstractMethodError("Override me");

    /// <summary>None before the game has made its own.</summary>
    public static BitmapFontsManager? getInstance() => _instance;

    public virtual void destroy() => _instance = null;

    public virtual void convertToGameFont(TemplateTextFormat format) => format.fontName = selectBestConfigFor(format).fontName;

    /// <summary>The first of those that suit best.</summary>
    public virtual BitmapFontConfig selectBestConfigFor(TemplateTextFormat format) =>
        _list.MaxBy(config => config.getScore(format)) ?? throw new Error("Add at least one font config");

    /// <param name="asset">The pack of fonts. It is let go when they are made.</param>
    public virtual void initAllFontsFromAsset(IAssetWrapper asset)
    {
        _assetLib = asset;
        TextureLoadHelper.loadTexture(asset, ATLAS, onAtlasTextureLoaded);
    }

    public virtual void onAtlasTextureLoaded(QuorlinTexture texture)
    {
        _atlas = QuorlinAssetBuilder.buildAtlas(texture, _assetLib!.getText(ATLAS + ".xml"));
        registerExtraFonts();
        Cc.logch(CHANNEL, "Fonts loaded.");
        _assetLib.dispose();
        _assetLib = null;
    }

    /// <summary>Adds the game's fonts to the list.</summary>
    public virtual void initFontsConfigs() => throw new AbstractMethodError("Override me");

    /// <summary>Registers the game's fonts.</summary>
    public virtual void registerExtraFonts() => throw new AbstractMethodError("Override me");

    /// <summary>Makes a font of the loaded pack known to text fields.</summary>
    public virtual void registerFont(string fontName)
    {
        var texture = _atlas!.getTexture(fontName);
        var description = _assetLib!.getText(fontName + ".fnt");
        if (texture == null || string.IsNullOrEmpty(description)) throw new Error($"The pack of fonts lacks {fontName}");

        TextField.registerBitmapFont(QuorlinAssetBuilder.buildBitmapFont(texture, description), fontName);
    }
}
