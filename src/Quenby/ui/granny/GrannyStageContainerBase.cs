using pellatrove.assets;
using pellatrove.quorlin.animation;
using pellatrove.ui;
using pellatrove.ui.constructor;
using pellatrove.ui.constructor.data;
using quenby.loader;
using quenby.state;
using quorlin.display;
using quorlin.textures;
using vantex.events;

namespace quenby.ui.granny;

/// <summary>Grandma's room, in which a scene is played.</summary>
public abstract class GrannyStageContainerBase : UIConstructor
{
    public const string DOOR_ARMATURE = "DoorTransition";
    public const string GRANNY_ARMATURE = "GrannyRoomTransition";

    const string LAYOUT = "ui.json", ROOM = "back1", ROOM_PICTURE = "Container_back1", PICTURE = "back";
    const string ANIMATION = "animation_";

    protected readonly AssetsLibrary _asset = AssetManager.getByName(QuenbyCoreLoader.GRANNY_STATE_LOCATION)!;
    protected readonly QuenbyGrannyState _stage;
    protected readonly GrannyStageUIBase _grannyUI;

    /// <param name="ui">Comes to lie above the room.</param>
    protected GrannyStageContainerBase(QuenbyGrannyState stage, GrannyStageUIBase ui)
    {
        (_stage, _grannyUI, name) = (stage, ui, "GrannyUIContainer");
        autoCreateAnimations = false;
        if (_asset.getAtlas() is { } atlases) setAtlases(atlases);
        var template = new TemplateData("", "");
        template.initilizeFromJson((string)_asset.getFile(LAYOUT)!);
        buildOrUpdateUI(template);
        _repository.resizer.addEventListener(GameResizer.GAME_RESIZE_EVENT, onResize);
    }

    /// <summary>How much of the picture lies above a wide window, as a share of what doesn't fit.</summary>
    protected abstract float hiddenAbove { get; }

    /// <summary>How much of the scene the player has seen, from 0 to 1.</summary>
    public virtual float getPlayProgress() => 1;

    public override QuorlinTexture? getExtraTexture(string instanceName, string? textureName) =>
        instanceName == ROOM_PICTURE ? _asset.getTexture(PICTURE) : base.getExtraTexture(instanceName, textureName);

    /// <summary>Puts an animation into its place in the room.</summary>
    /// <returns>None when one of them is missing.</returns>
    protected T? createAnimation<T>(string containerName, string animName) where T : RigwellAnimationClip
    {
        if (placeOf(containerName) is not { } place
            || AssetManager.common?.createRigwellAnimationClip(animName, typeof(T)) is not T clip) return null;

        place.addChild(clip);
        return clip;
    }

    protected DisplayObjectContainer? placeOf(string animation) => getChildByName(ANIMATION + animation) as DisplayObjectContainer;

    public virtual void onResize(Event? @event) => resize();

    /// <summary>The room fills the window.</summary>
    public virtual void resize()
    {
        var (width, height, room) = (_repository.stageWidth, _repository.stageHeight, roomSize());
        var scale = Math.Max(width / room.width, height / room.height);
        uiScale = scale;
        if (_repository.isPortrait)
        {
            (x, y) = ((width - room.width) * 0.5f * scale, 0);
            return;
        }
        x = (width - room.width * scale) * 0.5f;
        y = Math.Min(0, Math.Max((room.height - height) * -hiddenAbove * scale, height - room.height * scale));
    }

    protected (float width, float height) roomSize()
    {
        var room = getChildByName(ROOM)!.getBounds(this);
        return (room.width, room.height);
    }

    public override void dispose()
    {
        _repository.resizer.removeEventListener(GameResizer.GAME_RESIZE_EVENT, onResize);
        base.dispose();
    }
}
