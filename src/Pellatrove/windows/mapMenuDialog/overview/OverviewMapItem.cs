using injection;
using pellatrove.domain;
using pellatrove.locale;
using pellatrove.location;
using pellatrove.quorlin.images;
using pellatrove.state;
using pellatrove.ui;
using pellatrove.ui.constructor;
using pellatrove.ui.constructor.data;
using pellatrove.ui.constructor.elements;
using pellatrove.windows.dialogManager;
using pellatrove.windows.dialogManager.dialogWindowParams;
using quorlin.display;
using quorlin.events;
using quorlin.text;

namespace pellatrove.windows.mapMenuDialog.overview;

/// <summary>A bonus location in a list: the stars that open it, or the levels that the player has won there.</summary>
public class OverviewMapItem : UIOrientation
{
    public const float LOCATION_ICON_SIZE = 155;
    public const string TRANSLATION_DOMAIN = "overviewMapItem";

    const string ICONS = "locations/locationPosters/location_icon_";

    [Element("tfTtitle")] protected TextField _tfTtitle;
    [Element("tfLevelCount")] protected TextField? _tfLevelCount;
    [Element("tfStarsCount")] protected TextField _tfStarsCount;
    [Element("ContainerLocationImg")] protected DisplayObjectContainer _iconContainer;
    [Element("LevelDone")] protected DisplayObject _levelDoneIcon;
    [Element("ButtonPlay")] protected UIButton _buttonPlay;
    [Element("ButtonPlay.tfLabel")] protected TextField _buttonPlayLabel;
    [Element("NormalLevelsIcon")] protected DisplayObject? _levelsIcon;
    [Element("StarSmallIcon")] protected DisplayObject _starIcon;

    protected readonly TemplateData _template;
    protected LocationData _locationData;

    /// <summary>The player can go there.</summary>
    protected bool _enableBonusLocation;

    /// <summary>None when the player has never been there.</summary>
    protected UserLocation? _bonusUserLocation;
    protected ImageLoader? _imageLoader;

    public OverviewMapItem(LocationData locationData)
    {
        init(locationData);
        setAtlases(AtlasManager.dialogAtlases);
        _template = UITemplateManager.dialogTemplate(getTemplateName());
        onResize(null);
    }

    public virtual int parentLocation => _locationData.parentLocation;

    protected User user => _repository.user;

    public virtual string getTemplateName() => "overviewMapItem.json";
    public override TemplateData? getTemplateSocialLandscape() => _template;

    public virtual void init(LocationData locationData) =>
        (_locationData, _enableBonusLocation, _bonusUserLocation) = (locationData, false, null);

    /// <summary>The item is used again for another location.</summary>
    public virtual void reInit(LocationData locationData)
    {
        init(locationData);
        _imageLoader?.removeFromParent(dispose: true);
        _imageLoader = null;
        onResize(null);
    }

    public override void onUIInitialized()
    {
        base.onUIInitialized();
        addListeners();
    }

    public virtual void addListeners() => _buttonPlay.addEventListener(Event.TRIGGERED, onPlayBonusLocation);

    // What is seen

    public virtual void updateLocation()
    {
        _levelDoneIcon.visible = false;
        _buttonPlayLabel.text = text("btnPlay");
        _tfTtitle.text = _repository.locationFactory.getLocationTitle(parentLocation);
        updateStarsProgress();
        showPicture($"{ICONS}{parentLocation}.jpg", LOCATION_ICON_SIZE);
    }

    public virtual void updateStarsProgress()
    {
        _bonusUserLocation = user.findLocation(_locationData.location);
        var (stars, need) = (parentStars(), _locationData.needStars);
        _enableBonusLocation |= _bonusUserLocation != null || stars >= need;
        _levelsIcon?.visible = _enableBonusLocation;
        _tfLevelCount?.visible = _enableBonusLocation;
        _starIcon.visible = _tfStarsCount.visible = !_enableBonusLocation;
        if (_enableBonusLocation) updateLevelsProgress();
        else _tfStarsCount.text = $"{stars}/{need}";
    }

    public virtual void updateLevelsProgress()
    {
        var (location, first) = (_locationData.location, _locationData.levelBegin);
        var isDone = user.isCompleteEndLevelOnLocation(location);
        var won = user.findLastLevelOnLocation(location) - first + (isDone ? 1 : 0);
        if (isDone) _levelDoneIcon.visible = true;
        if (_tfLevelCount == null) return;

        _tfLevelCount.text = $"{int.Max(0, won)}/{_locationData.levelEnd - first + 1}";
        _tfLevelCount.visible = true;
    }

    // Going there

    public virtual void onPlayBonusLocation(Event @event)
    {
        if (_enableBonusLocation) checkoutToLocation();
        else
            _repository.dialogManager.createWindow(DialogList.NO_STARS_DIALOG,
                new NoStarsWindowParams(parentStars(), _locationData.needStars, _locationData.location, onSuccessCallback), top: true);
    }

    /// <summary>The player has bought the way there.</summary>
    public virtual void onSuccessCallback(int locationId)
    {
        _bonusUserLocation = user.findLocation(locationId);
        if (_bonusUserLocation == null) return;

        _repository.dialogManager.closeAll();
        checkoutToLocation();
    }

    public virtual void checkoutToLocation()
    {
        if (_bonusUserLocation != null)
            _repository.stateManager.manualStateRequest(
                GameState.MAP_STATE, new GameStateData { location = LocationManager.getLocationById(_bonusUserLocation.location) });
    }

    public override void dispose()
    {
        _iconContainer?.removeChildren(dispose: true);
        base.dispose();
    }

    /// <param name="size">0 for the picture's own.</param>
    protected void showPicture(string path, float size = 0)
    {
        if (_imageLoader == null) _iconContainer.addChild(_imageLoader = new ImageLoader(path, size, size));
    }

    /// <summary>What the player has won in the location to which the bonus belongs.</summary>
    protected int parentStars() => LocationManager.getCurrentStarsByLocation(LocationManager.getLocationById(parentLocation));

    protected static string text(string id) => T.domainText(TRANSLATION_DOMAIN, id);
}
