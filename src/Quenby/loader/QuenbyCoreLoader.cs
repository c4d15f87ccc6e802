using pellatrove.loader;
using quorlin.textures;

namespace quenby.loader;

/// <summary>Loads also what this game shows between two maps.</summary>
public class QuenbyCoreLoader : CoreLoader
{
    public const string STATE_LOADER = "quorlinLibs/stateLoader.zip";
    public const string MAIN_MENU_ANIMATION = "quorlinLibs/mainMenuAnimation.zip";
    public const string GRANNY_STATE_LOCATION = "quorlinLibs/grannyRoom.zip";
    public const string DISH_ICON = "locations/dishs/dish_";

    public override void loadCommonData()
    {
        loadGraphics(STATE_LOADER);
        base.loadCommonData();
    }

    public override void loadMainMenuCore() => loadGraphics(MAIN_MENU_ANIMATION);

    /// <summary>The board frames photos itself.</summary>
    public override NativeTextureWrapper processFriendPhoto(NativeTextureWrapper photo) => photo;

    /// <summary>The room in which a scene is played.</summary>
    public virtual void loadGrannyStateResources() => loadGraphics(GRANNY_STATE_LOCATION);

    public virtual void loadDishIcons(string id) => _loader.addLib($"{DISH_ICON}{id}.png", DISH_ICON + id, _textureDecoder);
}
