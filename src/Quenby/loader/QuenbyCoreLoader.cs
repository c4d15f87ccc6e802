using pellatrove.loader;
using pellatrove.utils;
using quorlin.textures;

namespace quenby.loader;

/// <summary>Loads also what this game shows between two maps.</summary>
public class QuenbyCoreLoader : CoreLoader
{
    public const string STATE_LOADER = "quorlinLibs/stateLoader.zip";
    public const string MAIN_MENU_ANIMATION = "quorlinLibs/mainMenuAnimation.zip";
    public const string GRANNY_STATE_LOCATION = "quorlinLibs/grannyRoom.zip";
    public const string DISH_ICON = "locations/dishs/dish_";

    // In pixels: the side, the radius of the corners, and the width of the shadow.
    public const int FRIEND_PHOTO_SIZE = 52;
    public const int FRIEND_PHOTO_ROUND = 24;
    public const int FRIEND_PHOTO_SHADOW = 4;

    public override void loadCommonData()
    {
        loadGraphics(STATE_LOADER);
        base.loadCommonData();
    }

    public override void loadMainMenuCore() => loadGraphics(MAIN_MENU_ANIMATION);

    public override NativeTextureWrapper processFriendPhoto(NativeTextureWrapper photo) =>
        PhotoUtil.roundPhoto(photo, FRIEND_PHOTO_SIZE, FRIEND_PHOTO_ROUND, FRIEND_PHOTO_SHADOW);

    /// <summary>The room in which a scene is played.</summary>
    public virtual void loadGrannyStateResources() => loadGraphics(GRANNY_STATE_LOCATION);

    public virtual void loadDishIcons(string id) => _loader.addLib($"{DISH_ICON}{id}.png", DISH_ICON + id, _textureDecoder);
}
