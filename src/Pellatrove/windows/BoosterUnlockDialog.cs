/*
 * Presents a newly unlocked booster with its picture, description and any free pieces, and can
 * share the news. initialize() takes the booster's name and count from the window parameters, and
 * the texts, icon and reports all depend on them. The main button shares if the box is ticked and
 * closes the dialog either way; the cross closes it without sharing. A wall post may end after the
 * window has closed, so its handler only reports the result.
 */
using com.morvane.pellatrove.analytics;
using injection;
using pellatrove.locale;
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

/// <summary>Presents a booster that the player has just got to know, and lets him share it.</summary>
public class BoosterUnlockDialog : DialogWindowQuorlin
{
    public const string TEMPLATE_NAME = "PopupBoosterUnlock.json";
    public const string TRANSLATION_DOMAIN = "boostersUnlockDialog";
    public const string ANALYTICS_KEY = "BoostersUnlockDialog";

    [Element("PopupCanvas.ButtonGet")] protected UIButton _buttonGet;

    /// <summary>The button's place when nothing can be shared.</summary>
    [Element("PopupCanvas.ContainerBtn")] protected DisplayObject? _containerWithoutShare;

    [Element("PopupCanvas.tfDescr")] protected TextField _tfDescr;
    [Element("PopupCanvas.tfBonus")] protected TextField _tfBonus;
    [Element("PopupCanvas.tfShare")] protected TextField _tfShare;
    [Element("PopupCanvas.CheckboxShare")] protected UIShareCheckBox _cbShare;
    [Element("PopupCanvas.ContainerBoosterImage")] protected DisplayObjectContainer _containerBoosterImage;

    protected BoosterUnlockWindowParams _boosterParams;

    public BoosterUnlockDialog()
    {
        _analyticsKey = ANALYTICS_KEY;
        useLayout(TEMPLATE_NAME);
    }

    public override void initialize()
    {
        _boosterParams = (BoosterUnlockWindowParams)_params!;
        _buttonGet.addEventListener(Event.TRIGGERED, onShareClick);
        setIcon();
        _tfTitle.text = text("txtTitle");
        setText();
        _tfShare.text = text("share");
        _buttonGet.label = text("btnShare");
        _cbShare.@checked = true;
        // Without a visible share box the button moves to the spot that the layout reserves for
        // that case. A layout without the spot leaves the button where it is.
        if (!_cbShare.visible && _containerWithoutShare is { } place) _buttonGet.setPosition(place.x, place.y);

        // Nobody is given any of some boosters.
        _tfBonus.visible = _boosterParams.count > 0;
        // Reported with a count of 0 too, so boosters that come without free pieces also appear.
        Analytics.trackDesign(CategoryBooster.boostFreeGift(_boosterParams.boosterName), _boosterParams.count, Analytics.areaLastLv());
    }

    /// <summary>
    /// An override can pick other prefixes and reuse the protected overload for the rest.
    /// </summary>
    public virtual void setText() => setText("txtLabel_", "txtFree_");

    /// <summary>Closes the dialog. A post goes on under the wait screen.</summary>
    public virtual void onShareClick(Event @event)
    {
        CategoryInterface.buttonClickDialog("btnShare");
        // Sharing comes first, and closing doesn't wait for its outcome.
        if (_cbShare.@checked) share();
        closeClick(@event);
    }

    public virtual void onPostingEnded(vantex.events.Event @event)
    {
        if (@event.type == SocialEvent.WALL_POST_SUCCESS) Analytics.trackDesign(CategoryViral.BOOST_UNLOCK_SUCCESS, 1);
    }

    public virtual void closeClick(Event? @event) => close();

    public virtual void setIcon()
    {
        // The name and its texture may each be missing; the container then stays empty and the
        // dialog still opens.
        if (_repository.rewardIconHelper.getBoosterLargeIcon(_boosterParams.boosterName) is { } name
            && _atlases!.getTexture(name) is { } texture) _containerBoosterImage.addIcon(texture);
    }

    public override void onCloseClick(Event? @event) => closeClick(@event);

    /// <param name="description">What the texts begin with; the booster's name ends them.</param>
    protected void setText(string description, string bonus)
    {
        // The text id is the prefix plus the booster's name, so each booster needs its own entry
        // under both prefixes. The bonus text also receives the count, wrapped by TextForm.
        _tfDescr.text = text(description + _boosterParams.boosterName);
        _tfBonus.text = text(bonus + _boosterParams.boosterName, [TextForm.of(_boosterParams.count)]);
    }

    void share()
    {
        var booster = _boosterParams.boosterName;
        // With the publishing permission a story is sent and the method ends. The "showed" report
        // and onPostingEnded() therefore concern wall posts only.
        if (SocialApi.getInstance().havePermission(FbMobileApi.PUBLISH_ACTIONS))
        {
            StoryUtils.unlockBooster(booster);
            return;
        }
        WallPost.send(Postings.getInstance().getBoostersUnlockPosting(booster), RefsConstants.POST_UNLOCK_BOOSTER, onPostingEnded);
        Analytics.trackDesign(CategoryViral.BOOST_UNLOCK_SHOWED, 1);
    }

    static string text(string id, object?[]? values = null) => T.domainText(TRANSLATION_DOMAIN, id, values);
}
