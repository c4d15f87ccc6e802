/*
 * Brings a map's picture to life with parallax layers, touchable bonus and story areas, and letter
 * boxes. Once the picture is built, onUIInitialized finds these parts by the names of the
 * children. If there are parallax layers it joins the juggler, which then calls advanceTime to
 * move them with the scrolling. Letter boxes are kept in _mailBoxes by location number, and
 * dispose leaves the juggler and disposes them.
 */
using injection;
using pellatrove.domain;
using pellatrove.location;
using pellatrove.quorlin.animation;
using pellatrove.quorlin.location;
using pellatrove.ui.constructor.data;
using quorlin;
using quorlin.display;
using quorlin.textures;

namespace quenby.quorlin.location;

/// <summary>The picture of a map, with the ways to bonus locations, who tells the story, and letter boxes.</summary>
public class QuenbyLocationUI(Location location) : LocationUI(location), IAnimatable
{
    const string PARALLAX = "parallax", PARALLAX_WIDTH = "parallax_width";
    const string BACK = "back", BACK_CONTAINER = "Container_back";

    /// <summary>
    /// isOnlySeen is false for a layer whose path starts with one of these. A layer without a path
    /// matches none and is only seen.
    /// </summary>
    static readonly List<string> _touched =
        [ANIMATION_PREFIX + BONUS_UI_MAILBOX, BONUS_CLICK_AREA_PREFIX, STORY_CLICK_AREA_PREFIX];

    protected readonly List<DisplayObject> _parallaxes = [];
    /// <summary>
    /// Runs parallel to _parallaxes: the same index means the same layer, so both lists have to be
    /// filled and cleared together.
    /// </summary>
    protected readonly List<float> _parallaxesWidths = [];

    /// <summary>By the numbers of their locations.</summary>
    protected readonly Dictionary<int, QuenbyLocationMailBox> _mailBoxes = [];

    protected QuenbyLocationMailBox? _mailBoxFirst;

    public override void onUIInitialized()
    {
        base.onUIInitialized();
        initParallaxes();
        if (_parallaxes.Count > 0) Quorlin.current!.juggler.add(this);
        createBonusClickAreas();
        createMailBoxClickArea();
        storyClickAreas(this);
    }

    public override void dispose()
    {
        Quorlin.current?.juggler.remove(this);
        // The boxes are not children of the map, so they are disposed here one by one. This also
        // ends a lesson that is waiting or on screen.
        foreach (var box in _mailBoxes.Values) box.dispose();
        base.dispose();
    }

    /// <summary>
    /// Container_back_2 is looked up as back_2, and back stays as it is. Other names get null,
    /// which means no extra texture.
    /// </summary>
    public override QuorlinTexture? getExtraTexture(string instanceName, string? textureName) =>
        instanceName == BACK || instanceName.StartsWith(BACK_CONTAINER, StringComparison.Ordinal)
            ? _locationGraphics.getTexture(instanceName.Replace(BACK_CONTAINER, BACK))
            : null;

    public override DisplayObjectContainer? getContainerForBonusUI(int locationId) =>
        child(BONUS_UI_CONTAINER_PREFIX + locationId) as DisplayObjectContainer;

    /// <summary>
    /// Measured on the back layer in the parent's coordinates. Without that layer or a parent, the
    /// base height is used.
    /// </summary>
    public override float getHeight() => child(BACK) is { } back && parent != null ? back.getBounds(parent).height : base.getHeight();

    /// <summary>A number hangs on letter boxes. Others are touched.</summary>
    protected override bool isOnlySeen(TemplateLayer layerTemplate) =>
        !_touched.Exists(prefix => layerTemplate.path?.StartsWith(prefix, StringComparison.Ordinal) == true);

    /// <summary>What is to be touched is part of the picture.</summary>
    public override void createClickArea(string clickAreaName)
    {
        if (child(clickAreaName) is not { } area) return;

        area.useHandCursor = true;
        if (area is DisplayObjectContainer container) container.touchGroup = true;
    }

    public override LocationMailBox? getMailBox(int locationIndexNumber) => _mailBoxes.GetValueOrDefault(locationIndexNumber);

    public override LocationMailBox? getFirstMailBox() => _mailBoxFirst;

    /// <summary>What is wider than the map moves more slowly, so that both ends are seen.</summary>
    public virtual void advanceTime(float time)
    {
        if (_scrollController == null) return;

        var (position, width) = (_scrollController.percentPosition.x, getWidth());
        // On a map 1000 wide, a layer of 1400 stands at -200 for position 0.5 and at -400 for 1,
        // where its right edge meets the map's. A layer as wide as the map stays at 0.
        for (var i = 0; i < _parallaxes.Count; i++) _parallaxes[i].x = -position * (_parallaxesWidths[i] - width);
    }

    public virtual void initParallaxes()
    {
        // Emptied first, so that a second call doesn't list the layers twice.
        _parallaxes.Clear();
        _parallaxesWidths.Clear();
        foreach (var layer in children.OfType<DisplayObjectContainer>())
        {
            if (!layer.name.StartsWith(PARALLAX, StringComparison.Ordinal)) continue;

            layer.touchable = false;
            _parallaxes.Add(layer);
            // A child named parallax_width sets the width to reckon with. Otherwise the layer's
            // own width is taken.
            _parallaxesWidths.Add((layer.getChildByName(PARALLAX_WIDTH) ?? layer).width);
        }
    }

    public virtual void createBonusClickAreas()
    {
        foreach (var part in _location.locations) createClickArea(BONUS_CLICK_AREA_PREFIX + part.location);
    }

    public virtual void storyClickAreas(DisplayObjectContainer parent)
    {
        // The loop runs over a copy, so an override of createClickArea may add or remove children.
        foreach (var area in parent.children.OfType<DisplayObjectContainer>().ToList())
            if (area.name.StartsWith(STORY_CLICK_AREA_PREFIX, StringComparison.Ordinal)) createClickArea(area.name);
    }

    /// <summary>A letter box that needs no stars isn't there.</summary>
    public virtual void createMailBoxClickArea()
    {
        foreach (var part in _location.locations)
        {
            if (child($"{ANIMATION_PREFIX}{BONUS_UI_MAILBOX}__{part.location}") is not { } place) continue;

            if (part.mailBox is { needStars: > 0 }) createMailBox(place, part);
            else place.visible = false;
        }
    }

    void createMailBox(DisplayObject place, LocationData part)
    {
        var repository = Repository.getInstance();
        // Only a reward already taken makes the box empty. A location of which the user has no
        // record gets a full one.
        var isFull = repository.user.findLocation(part.location) is not { mailboxRewarded: true };
        place.useHandCursor = isFull;
        if (place is not DisplayObjectContainer container) return;

        container.touchGroup = isFull;
        // The clip is the place itself or its first child. If neither is a clip, no box is made
        // for this location.
        var clip = place as RigwellAnimationClip ?? (container.numChildren > 0 ? container.getChildAt(0) as RigwellAnimationClip : null);
        if (clip == null) return;

        clip.alpha = 1;
        var box = repository.injector.instantiateUnmapped<QuenbyLocationMailBox>();
        box.location = part.location;
        box.setMailBoxInfo(part.mailBox);
        // The clip has to be set before the next two calls, since one plays an animation on it and
        // the other looks in it for the text container.
        box.setAnimationClip(clip);
        box.setMailBoxEmptyness(!isFull);
        if (isFull) box.setStars(LocationManager.getCurrentStarsByLocation(part), part.mailBox!.needStars);
        _mailBoxes[part.location] = box;
        // Keeps the first box made, in the order of _location.locations.
        _mailBoxFirst ??= box;
    }
}
