using com.morvane.pellatrove.analytics;
using injection;
using pellatrove.domain;
using pellatrove.locale;
using pellatrove.location;
using pellatrove.misc;
using pellatrove.quorlin.images;
using pellatrove.social;
using pellatrove.social.fb;
using pellatrove.ui.constructor.elements;
using pellatrove.windows.@base;
using pellatrove.windows.dialogManager.dialogWindowParams;
using quorlin.display;
using quorlin.events;
using quorlin.text;

namespace pellatrove.windows;

/// <summary>Praises the player for the last level of a location, and lets him share it.</summary>
public class LocationCompleteDialog : DialogWindowQuorlin
{
    public const string TEMPLATE = "PopupLocationComplete.json";
    public const string TRANSLATION_DOMAIN = "locationCompleteDialog";

    const string PICTURES = "misc/posts/locations/location_";
    const float WIDTH = 480, HEIGHT = 270;

    /// <summary>The button's place when nothing can be shared.</summary>
    [Element("PopupCanvas.ContainerBtn")] protected DisplayObject? _containerWithoutShare;

    [Element("PopupCanvas.tfLocationName")] protected TextField _tfLocationName;
    [Element("PopupCanvas.tfCompleted")] protected TextField _tfCompleted;
    [Element("PopupCanvas.ContainerLocationImage")] protected DisplayObjectContainer _imageContainer;
    [Element("PopupCanvas.ButtonOk")] protected UIButton _buttonOk;
    [Element("PopupCanvas.tfShare")] protected TextField _tfShare;
    [Element("PopupCanvas.CheckboxShare")] protected UIShareCheckBox _cbShare;

    [Injected] protected LocationFactory _locationFactory;

    public LocationCompleteDialog() => useLayout(TEMPLATE);

    int locationId => ((LocationCompleteParams)_params!).locationId;

    LocationData location => LocationManager.getLocationById(locationId);

    string area => Analytics.areaLocation(locationId);

    public override void initialize()
    {
        _analyticsKey = "LocationCompleteDialog";
        _buttonOk.addEventListener(Event.TRIGGERED, onOkClick);
        _tfTitle.text = text("txtLabel");
        _tfCompleted.text = text("txtCompleted");
        _buttonOk.label = text("btnOk");
        _tfShare.text = text("share");
        _tfLocationName.text = getLocationTitle(locationId);
        loadImage(locationId);
        _cbShare.@checked = true;
        if (!_cbShare.visible && _containerWithoutShare is { } place) _buttonOk.setPosition(place.x, place.y);
    }

    public virtual string getLocationTitle(int locationId) =>
        location.isBonus ? getBonusTitle() : _locationFactory.getLocationTitle(locationId);

    /// <summary>Bonus locations have no names of their own.</summary>
    public virtual string getBonusTitle() =>
        T.domainText(TRANSLATION_DOMAIN, "txtLocation_bonus", [TextForm.of(location.parentLocation)]);

    public virtual void loadImage(int locationId) =>
        _imageContainer.addChild(new ImageLoader($"{PICTURES}{locationId}.jpg", WIDTH, HEIGHT));

    public virtual void onOkClick(Event @event)
    {
        if (!_cbShare.@checked || !share()) onCloseClick(null);
    }

    public virtual void onPostingEnded(vantex.events.Event @event)
    {
        if (@event.type == SocialEvent.WALL_POST_SUCCESS) Analytics.trackDesign(CategoryViral.LOCATION_COMPLETE_SUCCESS, 1, area);
        onCloseClick(null);
    }

    public override void onCloseClick(Event? @event)
    {
        if (_closed) return;

        close();
        _params!.callback?.Invoke();
    }

    /// <returns>Whether the dialog has to wait for the post.</returns>
    bool share()
    {
        var title = getLocationTitle(locationId);
        if (SocialApi.getInstance().havePermission(FbMobileApi.PUBLISH_ACTIONS))
        {
            StoryUtils.locationComplete(locationId, location.isBonus, title);
            return false;
        }
        WallPost.send(Postings.getInstance().getLocationCompletePosting(locationId, title), RefsConstants.POST_LOCATION, onPostingEnded);
        Analytics.trackDesign(CategoryViral.LOCATION_COMPLETE_SHOWED, 1, area);
        return true;
    }

    static string text(string id) => T.domainText(TRANSLATION_DOMAIN, id);
}
