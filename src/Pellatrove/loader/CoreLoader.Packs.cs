namespace pellatrove.loader;

// Where everything lies.
public partial class CoreLoader
{
    /// <summary>The number of a background follows; so with the other folders.</summary>
    public const string PATH_BACK_LEVEL = "misc/level_backgrounds/back_";

    /// <summary>Stands in for a background that can't be had.</summary>
    public const string USUAL_BACKGROUND = PATH_BACK_LEVEL + "0";

    public const string LOCALIZATION = "locale/";
    public const string FRIENDS_PHOTO = "FriendsPhoto_";
    public const string ACTIONS_IMAGES_URL = "misc/actionsResources/Actions/";
    public const string EVENTS_IMAGES_URL = "misc/actionsResources/Events/";
    public const string PROMO_IMAGES_URL = "misc/crossPromo/";
    public const string VERSIONS_PATH = "static_files.json";

    public const string PARTICLE_CONFIG_HORIZONTAL = "misc/particles/particle_horizontal.pex";
    public const string PARTICLE_CONFIG_VERTICAL = "misc/particles/particle_vertical.pex";

    /// <summary>Everything that moves on the board.</summary>
    public const string GFX = "libs/Gfx.zip";

    /// <summary>Everything else that moves.</summary>
    public const string COMMON_QUORLIN_GFX = "quorlinLibs/common.zip";

    public const string PREVIEW_MECHANIC_GFX = "quorlinLibs/previewMechanic.zip";
    public const string UI_ATLAS = "quorlinLibs/uiAtlas.zip";

    /// <summary>Dialogs are drawn with the same pictures.</summary>
    public const string DIALOG_ATLAS = UI_ATLAS;
    public const string FONTS = "quorlinLibs/fonts.zip";

    /// <summary>The layouts of the panels beside the board.</summary>
    public const string GAME_FIELD_UI = "quorlinLibs/gameFieldUI.zip";

    /// <summary>The layouts of the dialogs.</summary>
    public const string DIALOGS_QUORLIN = "quorlinLibs/allDialogQuorlin.zip";

    public const string BOSS_ANIMATIONS = "quorlinLibs/bossFight/";

    public const string SOUNDS_COMMON_DATA = "common_data_sounds.zip";
    public const string SOUNDS_MAP_CORE = "map_core_sounds.zip";
    public const string SOUNDS_FIELD_CORE = "field_core_sounds.zip";
    public const string SOUNDS_ROOT = "sound/";
    public const string SOUNDS_FORMAT = "mp3";
}
