/*
 * Builds the scene of a location group from ui.json in the location's own asset library, and
 * answers for its size, children and animations. The constructor hands the atlases and the parsed
 * layout to the UIConstructor base, whose hooks getExtraTexture and processAnimation supply the
 * location's own back texture and clips. onUIInitialized makes chests and bonus characters
 * clickable. Size and bounds come from the layer named back, and the methods that return null
 * leave the answer to subclasses.
 */
using pellatrove.assets;
using pellatrove.ui.components.scroll;
using pellatrove.ui.constructor;
using pellatrove.ui.constructor.data;
using quorlin.display;
using quorlin.textures;
using vantex.geom;

namespace pellatrove.quorlin.location;

/// <summary>The picture of a group of locations, built from the layout in their own pack.</summary>
public class LocationUI : UIConstructor
{
    public const string BONUS_CHARACTER_AREA_PREFIX = "bonusCharacterClick";
    public const string ANIMATION_PREFIX = "animation_";
    public const string BONUS_CLICK_AREA_PREFIX = "bonusClick";
    public const string STORY_CLICK_AREA_PREFIX = "storyClick";
    public const string BONUS_UI_CONTAINER_PREFIX = "Container_Stars_";
    public const string BONUS_UI_MAILBOX = "locationAnimMailbox";

    const string LAYOUT = "ui.json", BACK = "back";

    protected readonly AssetsLibrary _locationGraphics;
    protected readonly Location _location;
    protected UIScrollController? _scrollController;

    public LocationUI(Location location)
    {
        name = "LocationUI";
        // Both fields must be set before buildOrUpdateUI, because the hooks that building may
        // reach read _locationGraphics. Hooks overridden in a subclass can likewise run before
        // that subclass's constructor body.
        _location = location;
        _locationGraphics = location.locationGraphics;
        if (_locationGraphics.getAtlas() is { } atlases) setAtlases(atlases);
        var template = new TemplateData("", "");
        template.initilizeFromJson((string)_locationGraphics.getFile(LAYOUT)!);
        buildOrUpdateUI(template);
    }

    public virtual Location location => _location;

    public virtual DisplayObjectContainer? getContainerForBonusUI(int locationId) => null;

    /// <summary>What the map may show at most.</summary>
    public virtual Rectangle getBackBounds(DisplayObject space) => back.getBounds(space);

    public virtual void setScrollController(UIScrollController? scrollController) => _scrollController = scrollController;

    public virtual DisplayObject? child(string name) => getChildByName(name);

    /// <summary>
    /// Null both when no child has the name and when the child isn't a Sprite.
    /// </summary>
    public virtual Sprite? childSprite(string name) => child(name) as Sprite;

    public virtual float getHeight() => back.height;

    public virtual float getWidth() => back.width;

    /// <summary>Makes the place of a shape in the layout clickable.</summary>
    public virtual void createClickArea(string clickAreaName)
    {
        // A name without a template, or a template without a nested shape, adds nothing and raises
        // no error. The place comes from the layer and the size from its first nested shape: a
        // layer at 40, 60 whose first shape is 100 by 50 gives a 100 by 50 quad at 40, 60.
        if (getLayerTemplate(clickAreaName) is not { } layer || createQuadForShape(layer) is not { } area) return;

        area.useHandCursor = true;
        addChild(area);
    }

    /// <summary>Can be touched, but not seen. None when the layer doesn't say how large it is.</summary>
    public virtual Quad? createQuadForShape(TemplateLayer layerTemplate) => layerTemplate.layers is [var shape, ..]
        ? new Quad((float)shape.width, (float)shape.height, 255)
        {
            x = layerTemplate.x, y = layerTemplate.y, alpha = 0, name = layerTemplate.instanceName,
        }
        : null;

    public virtual void bonusLocationClickAreas(DisplayObjectContainer parent)
    {
        // ToList takes a snapshot: createClickArea adds to this object, which is also the parent
        // when onUIInitialized calls, so the children would otherwise change during the loop.
        foreach (var area in parent.children.OfType<DisplayObjectContainer>().ToList())
        {
            // A chest gets the hand cursor itself, while a bonus character, say
            // bonusCharacterClick3, gets a separate unseen quad from the layout layer of that
            // name.
            if (area.name is Location.BONUS_CHEST or Location.CHEST_CONTAINER) area.useHandCursor = true;
            else if (area.name.StartsWith(BONUS_CHARACTER_AREA_PREFIX, StringComparison.Ordinal)) createClickArea(area.name);
        }
    }

    public virtual LocationMailBox? getMailBox(int locationIndexNumber) => null;

    public virtual LocationMailBox? getFirstMailBox() => null;

    public override void onUIInitialized() => bonusLocationClickAreas(this);

    public override QuorlinTexture? getExtraTexture(string instanceName, string? textureName) =>
        instanceName == BACK ? _locationGraphics.getTexture(BACK) : null;

    /// <summary>Each location brings its own animations.</summary>
    public override DisplayObject processAnimation(DisplayObject? layer, TemplateLayer layerTemplate)
    {
        // What follows two underscores tells several layers with the same animation apart.
        var name = layerTemplate.animationName.Split("__")[0];
        // A layer that already exists, or a name for which the location has no clip, goes to the
        // base class. Otherwise a layer animated by bird__2 gets the clip bird.
        if (layer != null || _locationGraphics.createRigwellAnimationClip(name, isMesh: isOnlySeen(layerTemplate)) is not { } clip)
            return base.processAnimation(layer, layerTemplate);

        clip.animationName = name;
        clip.gotoAndPlay(name);
        (clip.scaleX, clip.scaleY) = (layerTemplate.scaleX, layerTemplate.scaleY);
        return clip;
    }

    /// <summary>Whether an animation can be drawn quickly: then it can't be touched, and nothing moves with it.</summary>
    protected virtual bool isOnlySeen(TemplateLayer layerTemplate) => true;

    /// <summary>
    /// Looked up at each use. Without a child named back the whole object stands in, so size and
    /// bounds still have an answer.
    /// </summary>
    DisplayObject back => child(BACK) ?? this;
}
