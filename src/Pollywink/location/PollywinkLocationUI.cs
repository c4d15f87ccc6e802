using pellatrove.quorlin.location;
using pellatrove.ui.constructor.data;
using quorlin.display;

namespace pollywink.location;

/// <summary>The picture of a location with the cat who lives there. A tap on the cat tells the story.</summary>
public class PollywinkLocationUI(Location location) : LocationUI(location)
{
    public const string CAT_CLICK = "catClick";

    const string ANIMATION = "anim_", CAT = ANIMATION + "cat";

    protected DisplayObject? _catClickArea;

    public virtual DisplayObject? catClickArea => _catClickArea;

    public override DisplayObject processSprite(DisplayObject? layer, TemplateLayer layerTemplate)
    {
        if (layerTemplate.instanceName == CAT_CLICK && createQuadForShape(layerTemplate) is { } area) addChild(_catClickArea = area);
        return base.processSprite(layer, layerTemplate);
    }

    public override void onUIInitialized()
    {
        base.onUIInitialized();
        createAnimation();
    }

    public virtual void createAnimation()
    {
        var place = children.OfType<Sprite>()
            .FirstOrDefault(static child => child.name.StartsWith(CAT, StringComparison.Ordinal));
        if (place == null) return;

        place.touchable = false;
        var name = place.name[ANIMATION.Length..];
        if (_locationGraphics.createRigwellAnimationClip(name) is not { } cat) return;

        cat.gotoAndPlay(name, 0);
        place.addChild(cat);
    }
}
