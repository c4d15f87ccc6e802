using com.morvane.pellatrove.analytics;
using dorrel.console;
using injection;
using pellatrove.assets;
using pellatrove.domain.singleton;
using pellatrove.loader.nativeLoaders;
using pellatrove.loader.resourceDecoders;
using pellatrove.locale;
using pellatrove.location;
using pellatrove.social;
using pellatrove.ui.constructor.fonts;
using quorlin.errors;
using quorlin.text;
using quorlin.textures;
using vantex.events;

namespace pellatrove.loader;

/// <summary>Knows what lies in which pack, and loads the packs that a screen needs.</summary>
/// <remarks>Most methods only queue: start <see cref="loader"/>, and wait for its "complete".</remarks>
public partial class CoreLoader : EventDispatcher, ISingleton
{
    const string LOADER = "CORE_LOADER", FIELD_GFX_LOADER = "FIELD_GFX_CORE_LOADER";
    const string LOCATION_ZIP = "zip";

    /// <summary>With so many friends' photos, no more are fetched for a level.</summary>
    const int ENOUGH_PHOTOS = 10;

    static CoreLoader? _instance;

    [Injected] protected LevelsManager _levelsManager;

    /// <summary>Is there, with this, before the first fonts are decoded.</summary>
    [Injected] protected BitmapFontsManager _fontManager;

    protected readonly CoreResourceLoader _loader = new(LOADER);
    protected bool _mapCoreReady = true, _levelCoreReady = true;
    protected bool _mapSoundReady, _levelSoundReady, _commonCoreReady, _previewMechanicReady, _treeStateReady;

    protected readonly ResourceDecoderBase _languageDecoder = new LanguageDecoder();
    protected readonly ResourceDecoderBase _fontsDecoder = new FontsDecoder();
    protected readonly ResourceDecoderBase _graphicsFactoryDecoder = new GraphicsFactoryDecoder();
    protected readonly ResourceDecoderBase _uiTemplateDecoder = new UITemplateDecoder();
    protected readonly SoundDecoder _soundDecoder = new();
    protected readonly ResourceDecoderBase _stringDecoder = new StringResourceDecoder();
    protected readonly ResourceDecoderBase _jsonDecoder = new JsonResourceDecoder();
    protected readonly ResourceDecoderBase _textureDecoder = new NativeTextureDecoder();

    public CoreLoader()
    {
        _instance = this;
        SingletonManager.getInstance().addSingleton(this);
    }

    public virtual CoreResourceLoader loader => _loader;

    /// <summary>Fonts, pictures and templates are there, so that dialogs can be shown.</summary>
    public virtual bool commonCoreReady => _commonCoreReady;

    public virtual bool mapCoreReady => _mapCoreReady;
    public virtual bool treeStateReady => _treeStateReady;
    public virtual bool mapSoundReady => _mapSoundReady;
    public virtual bool levelCoreReady => _levelCoreReady;
    public virtual bool levelSoundReady => _levelSoundReady;
    public virtual bool previewMechanicReady => _previewMechanicReady;

    /// <summary>None until the application has made it.</summary>
    public static CoreLoader? getInstance() => _instance;

    public virtual void destroy()
    {
        CoreResourceLoader.killAllLoaders();
        _instance = null;
    }

    // What all screens share

    /// <summary>Starts the loader, too.</summary>
    public virtual void loadVersions()
    {
        _loader.addLib(VERSIONS_PATH, VERSIONS_PATH, new VersionDecoder(), ResourceLoadParams.FORCE_NETWORK);
        _loader.start();
    }

    /// <summary>Queues what is not there yet, so that a second attempt doesn't load anything twice.</summary>
    public virtual void loadCommonData()
    {
        if (BitmapFontsManager.getInstance() is not { } fonts || TextField.getBitmapFont(fonts.defaultFont) == null)
            _loader.addLib(FONTS, FONTS, _fontsDecoder);
        foreach (var path in new[] { UI_ATLAS, COMMON_QUORLIN_GFX })
            loadGraphics(path);
        loadLayouts(DIALOGS_QUORLIN);
        loadLayouts(GAME_FIELD_UI);
        if (AssetManager.getByName(SOUNDS_COMMON_DATA) == null) loadSounds(SOUNDS_COMMON_DATA);
        addEventListenerOnLoaderOnComplete(onCommonReady);
    }

    public virtual bool isNeedLoadLanguage() => T.currentLang != ApplicationConfig.getInstance().serverLang;

    public virtual void loadLanguage()
    {
        var language = ApplicationConfig.getInstance().serverLang;
        _loader.addLib(T.getPathForLang(language), language, _languageDecoder, ResourceLoadParams.NETWORK_CHECK_VERSION);
        addEventListenerOnLoaderOnComplete(onLanguageReady);
    }

    public virtual void loadMainMenuCore() { }
    public virtual void loadGameDependents() { }

    // The map

    public virtual void loadMapSound()
    {
        loadSounds(SOUNDS_MAP_CORE);
        addEventListenerOnLoaderOnComplete(onMapSoundReady);
    }

    public virtual void unloadMapSound()
    {
        _mapSoundReady = false;
        _soundDecoder.clearSoundLib(SOUNDS_MAP_CORE);
    }

    /// <returns>Whether the levels have to be loaded.</returns>
    public virtual bool loadLocationLevels(int locationId)
    {
        if (!needLoadLocationLevels(locationId)) return false;

        var path = _levelsManager.getLibForLocation(locationId);
        _loader.addLib(path, path, _levelsManager, ResourceLoadParams.NETWORK_CHECK_VERSION);
        return true;
    }

    public virtual bool needLoadLocationLevels(int locationId) =>
        !_levelsManager.hasLevelsForLocation(_levelsManager.getLibForLocation(locationId));

    /// <param name="partData">None loads nothing.</param>
    public virtual void loadMapDetails(LocationPartData? partData)
    {
        if (partData == null) return;

        _loader.addLib(partData.path, partData.id, partData.type == LOCATION_ZIP ? _graphicsFactoryDecoder : _jsonDecoder);
    }

    /// <summary>The tree that leads to the first levels. A game that has one queues its packs first.</summary>
    public virtual void loadTreeCore() => addCompleteListenerToLoader();

    public virtual void unloadTreeCore() { }

    // A level

    /// <summary>Loads the pictures of the board at once, with a loader of their own. They may be there, or on their way.</summary>
    public virtual CoreResourceLoader loadFieldGfxCore()
    {
        var loader = CoreResourceLoader.getLoader(FIELD_GFX_LOADER) ?? new CoreResourceLoader(FIELD_GFX_LOADER);
        if (AssetManager.getByName(GFX) == null)
        {
            Cc.logch("GFX", $"---- CoreLoader::addLib => {GFX} -- START load.");
            loader.addLib(GFX, GFX, _graphicsFactoryDecoder);
        }
        foreach (var path in new[] { PARTICLE_CONFIG_HORIZONTAL, PARTICLE_CONFIG_VERTICAL })
            if (AssetManager.getObject(path) == null) loader.addLib(path, path, _stringDecoder);
        loader.start();
        return loader;
    }

    public virtual void loadFieldCore() => Analytics.trackDesign(CategoryLoader.START_LOAD_LEVEL, 1);

    public virtual void loadFieldSound()
    {
        loadSounds(SOUNDS_FIELD_CORE);
        addEventListenerOnLoaderOnComplete(onFieldReady);
    }

    public virtual void unloadFieldSound()
    {
        _levelSoundReady = false;
        _soundDecoder.clearSoundLib(SOUNDS_FIELD_CORE);
    }

    /// <summary>Queues a picture, and the first one of all in case it can't be had.</summary>
    public virtual void loadFieldBackground(int index)
    {
        var name = $"{PATH_BACK_LEVEL}{index}";
        if (index != 0 && !_loader.embedLoader.hasLib(name + ".jpg") && !_loader.localLoader.hasLib(name + ".jpg")
            && AssetManager.getTexture(USUAL_BACKGROUND) == null) loadFieldBackground(0);
        _loader.addImage(name + ".jpg", name, _textureDecoder);
    }

    public virtual void unloadFieldBackground(int index) { }

    public virtual void loadPreviewMechanicGFX()
    {
        loadGraphics(PREVIEW_MECHANIC_GFX);
        addEventListenerOnLoaderOnComplete(onPreviewMechanicReady);
    }

    public virtual void loadBossAnimations(IReadOnlyList<string> listToLoad)
    {
        foreach (var name in listToLoad)
            if (AssetManager.getByName(name) == null) _loader.addLib(BOSS_ANIMATIONS + name, name, _graphicsFactoryDecoder);
    }

    /// <summary>Some stones show the faces of friends.</summary>
    public virtual void loadFriendsPhoto()
    {
        var photos = AvatarCacheLoader.getInstance();
        var missing = ENOUGH_PHOTOS - photos.countInCache;
        if (missing < 1) return;

        foreach (var url in SocialApi.getInstance().getFriendsUrls(missing))
            photos.loadImage(url, null, autoRemoveFromLoader: false);
    }

    /// <summary>Gives a friend's photo the form that the game's stones have.</summary>
    public virtual NativeTextureWrapper processFriendPhoto(NativeTextureWrapper photo) => throw new AbstractMethodError();

    // Sound

    /// <summary>Queues a music. Nobody is bothered when it can't be had.</summary>
    public virtual void addMusicSound(string id) => _loader.addLibWithParams(getRelativeMusicPath(id), new()
    {
        libId = id,
        decoders = [_soundDecoder],
        ignoreErrors = true,
        retries = 1,
    });

    public virtual void unloadMusic(string id) => _soundDecoder.clearSoundLib(id);

    /// <summary>Called before a sound is played, which may have to be decoded first.</summary>
    public virtual void useSound(string soundId) => _soundDecoder.useSound(soundId);

    public static string getRelativeMusicPath(string id) => $"{SOUNDS_ROOT}{id}.{SOUNDS_FORMAT}";
    public static string getRelativeJinglePath(string id) => $"{SOUNDS_ROOT}jingles/{id}.{SOUNDS_FORMAT}";
    public static string getRelativeEffectPath(string id) => $"{SOUNDS_ROOT}effects/{id}.{SOUNDS_FORMAT}";
}
