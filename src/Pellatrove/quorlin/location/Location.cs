using pellatrove.assets;
using pellatrove.domain;
using pellatrove.location;
using quorlin.display;
using vantex.geom;

namespace pellatrove.quorlin.location;

/// <summary>A group of locations on the map: one picture with the levels, and with what they bring.</summary>
/// <remarks>The constructor builds everything: what overrides need must stand in field initialisers.</remarks>
public partial class Location : ILocation
{
    public const double ANIMATION_DELAY = 0;
    public const int MAX_LINEAR_LOCATIONS = 100;

    const string EVENT_PREFIX = "event_";

    protected readonly AssetsLibrary _locationGraphics;
    protected readonly LocationUI _locationMc;
    protected readonly List<LocationData> _locations;
    protected readonly LocationConfiguration _locationConfig;

    /// <summary>The middle of every level's place.</summary>
    protected readonly List<Point> _levelPointHeights = [];

    protected Point _center;
    protected readonly Sprite _fireworksLayer;
    protected readonly Repository _repository = Repository.getInstance();
    protected readonly LevelsManager _levelsManager;

    public Location(
        AssetsLibrary locationGraphics, LocationConfiguration locationConfig, List<LocationData> locations, LevelsManager levelsManager)
    {
        (_locationGraphics, _locationConfig, _locations, _levelsManager) = (locationGraphics, locationConfig, locations, levelsManager);
        _locationMc = createLocationUI();
        initDefaultLabelsState();
        initLevelLabelsByUserLevels();
        createChest();
        createBonusChest();
        calculateCenterPoint();
        _locationMc.addChild(_fireworksLayer = new Sprite());
    }

    public virtual AssetsLibrary locationGraphics => _locationGraphics;
    public virtual LocationUI locationMc => _locationMc;
    public virtual LocationConfiguration locationConfig => _locationConfig;
    public virtual List<LocationData> locations => _locations;
    public virtual LocationData location => _locations[0];
    public virtual Point center => _center;

    public virtual Point? pivot => _locationMc.parent is { } parent && _locationMc.child("pivot") is { } place
        ? parent.localToGlobal(new Point(place.x, place.y))
        : null;

    public virtual LocationUI createLocationUI() => new(this);

    public virtual float getHeight() => _locationMc.getHeight();

    public virtual void calculateCenterPoint()
    {
        if (_levelPointHeights.Count == 0)
        {
            _center = new Point(_locationMc.getWidth() / 2, _locationMc.getHeight() / 2);
            return;
        }
        var (left, right) = (_levelPointHeights.Min(static point => point.x), _levelPointHeights.Max(static point => point.x));
        var (top, bottom) = (_levelPointHeights.Min(static point => point.y), _levelPointHeights.Max(static point => point.y));
        _center = new Point(left + (right - left) / 2, top + (bottom - top) / 2);
    }

    public virtual void setLocationMcTouchable(bool mouseEnabled, bool mouseChildren) =>
        _locationMc.touchable = mouseEnabled || mouseChildren;

    // What somebody on the map says. Only some games have it.
    public virtual void setBubbleContainer(DisplayObjectContainer? container) { }
    public virtual void showBubble() { }
    public virtual void addBubbleTouchHandler(DisplayObject? element) { }

    public virtual LocationData? getCenteredLocation(float scrollCenterX, float scrollCenterY)
    {
        if (_locations is [var only]) return only;

        var nearest = _locations.SelectMany(static part => new[] { part.levelBegin, part.levelEnd })
            .Select(level => (level, place: findLabelOrEvent(level)?.parent))
            .Where(static point => point.place != null)
            .MinBy(point => distance(point.place!, scrollCenterX, scrollCenterY));
        return nearest.place == null ? null : _locations.Find(part => part.levelBegin <= nearest.level && nearest.level <= part.levelEnd);
    }

    public virtual void destroy()
    {
        killFireworks();
        _levelPointHeights.Clear();
        _fireworksLayer.removeFromParent(true);
    }

    static float distance(DisplayObject place, float x, float y) =>
        Math.Abs(place.x + place.width / 2 - x) + Math.Abs(place.y + place.height / 2 - y);
}
