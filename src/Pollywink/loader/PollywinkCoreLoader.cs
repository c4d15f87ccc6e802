using pellatrove.assets;
using pellatrove.loader;
using pellatrove.ui;
using pellatrove.utils;
using pollywink.preloader;
using quorlin.textures;
using vantex.events;

namespace pollywink.loader;

/// <summary>Loads also what this game shows on the way to a level: the tree of cats, and pages of help.</summary>
public class PollywinkCoreLoader : CoreLoader
{
    /// <summary>What the player sees while a screen loads and he leaves none. It is opened only then.</summary>
    public const string LOADER_BACK = PollywinkPreloader.BACK;

    public const string STATE_LOADER_UI = "quorlinLibs/gameHelp.zip";
    public const string STATE_LOADER_ATLAS = "quorlinLibs/helpAtlas.zip";
    public const string HELP_CONFIG = "locations/helpConfig.json";
    public const string TREECATS_UI_QUORLIN = "quorlinLibs/treeUI.zip";
    public const string TREECATS_ATLAS_QUORLIN = "quorlinLibs/treeAtlas.zip";

    // In pixels: the side, the radius of the corners, and the width of the shadow.
    public const int FRIEND_PHOTO_SIZE = 48;
    public const int FRIEND_PHOTO_ROUND = 48;
    public const int FRIEND_PHOTO_SHADOW = 4;

    public override void loadCommonData()
    {
        base.loadCommonData();
        loadLayouts(STATE_LOADER_UI);
        loadGraphics(STATE_LOADER_ATLAS);
        if (AssetManager.getObject(HELP_CONFIG) == null) _loader.addLib(HELP_CONFIG, HELP_CONFIG, _jsonDecoder);
    }

    public override void loadTreeCore()
    {
        loadLayouts(TREECATS_UI_QUORLIN);
        loadGraphics(TREECATS_ATLAS_QUORLIN);
        addEventListenerOnLoaderOnComplete(onTreeStateLibsReady);
        base.loadTreeCore();
    }

    public virtual void onTreeStateLibsReady(Event @event)
    {
        removeEventListenerOnLoaderOnComplete(onTreeStateLibsReady);
        _treeStateReady = UITemplateManager.getInstance().hasLib(TREECATS_UI_QUORLIN) && AssetManager.getByName(TREECATS_ATLAS_QUORLIN) != null;
    }

    public override void unloadTreeCore() => _treeStateReady = false;

    public override NativeTextureWrapper processFriendPhoto(NativeTextureWrapper photo) =>
        PhotoUtil.roundPhoto(photo, FRIEND_PHOTO_SIZE, FRIEND_PHOTO_ROUND, FRIEND_PHOTO_SHADOW);

    /// <summary>This game has no pictures of mechanics to show before a level.</summary>
    public override void loadPreviewMechanicGFX() { }
}
