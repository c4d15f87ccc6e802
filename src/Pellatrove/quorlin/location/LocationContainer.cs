using dorrel.console;
using pellatrove.domain;
using pellatrove.ui.components.scroll;
using quorlin.display;
using vantex.events;
using vantex.geom;

namespace pellatrove.quorlin.location;

/// <summary>Lets the player scroll over the picture of a location, which always fills the window.</summary>
public class LocationContainer : Sprite
{
    protected LocationUI? _location;
    protected readonly UIScrollController _scrollController = new();
    protected float _zoom = 1;
    protected readonly Repository _repository = Repository.getInstance();

    public LocationContainer()
    {
        name = "LocationContainer";
        addChild(_scrollController);
        _scrollController.manualInit();
        _repository.eventDispatcher.addEventListener(UIEvent.FREEZE_SCROLL_CONTROLLERS, freezeScrollControllersHandler);
        _repository.eventDispatcher.addEventListener(UIEvent.UNFREEZE_SCROLL_CONTROLLERS, unFreezeScrollControllersHandler);
    }

    /// <summary>The same part of the picture stays in view.</summary>
    public virtual float zoom
    {
        get => _zoom;
        set
        {
            var (x, y) = (_scrollController.percentPosition.x, _scrollController.percentPosition.y);
            _zoom = value;
            (scrollContainer.scaleX, scrollContainer.scaleY) = (value, value);
            resize();
            _scrollController.setScrollToPercents(x, y, false);
        }
    }

    /// <summary>What the map may show at most.</summary>
    public virtual Rectangle getLocationBounds()
    {
        if (_location != null) return _location.getBackBounds(parent ?? this);

        Cc.warn("LocationContainer.getLocationBounds() :: _location:LocationUI is NULL, but requested...");
        return new Rectangle(0, 0, 1, 1);
    }

    public virtual void resize()
    {
        if (_location == null) return;

        var (width, height) = (_location.getWidth(), _location.getHeight());
        var scale = Math.Max(_repository.stageWidth / width, _repository.stageHeight / height);
        (scaleX, scaleY) = (scale, scale);
        _scrollController.viewportSetTo(0, 0, _repository.stageWidth / scale, _repository.stageHeight / scale);
        _scrollController.updateContentSize(width * _zoom, height * _zoom);
    }

    public virtual void clear()
    {
        scrollContainer.removeChildren(dispose: true);
        _location = null;
    }

    public virtual void setLocation(LocationUI location)
    {
        if (_location != null) clear();
        scrollContainer.addChildAt(location, 0);
        _location = location;
        location.setScrollController(_scrollController);
        resize();
    }

    /// <summary>Moves with the picture.</summary>
    public virtual Sprite scrollContainer => _scrollController.container;

    public virtual UIScrollController scrollController => _scrollController;

    public virtual LocationUI? getLocation() => _location;

    public virtual void freezeScrollControllersHandler(Event @event) => _scrollController.deactivate();

    public virtual void unFreezeScrollControllersHandler(Event @event) => _scrollController.activate();

    public override void dispose()
    {
        _repository.eventDispatcher.removeEventListener(UIEvent.FREEZE_SCROLL_CONTROLLERS, freezeScrollControllersHandler);
        _repository.eventDispatcher.removeEventListener(UIEvent.UNFREEZE_SCROLL_CONTROLLERS, unFreezeScrollControllersHandler);
        base.dispose();
    }
}
