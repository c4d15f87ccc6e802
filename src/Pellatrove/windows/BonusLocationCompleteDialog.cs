/*
 * Shows the rewards for finishing a bonus location, flies them to the player and optionally posts
 * the news. The OK button and the cross both run onOkClick(), which starts the flight; finish()
 * then decides between closing at once and waiting for a post. Each way out ends in the
 * onCloseClick() without arguments, which closes the window and runs the caller's callback.
 */
using com.morvane.pellatrove.analytics;
using injection;
using pellatrove.locale;
using pellatrove.social;
using pellatrove.social.fb;
using pellatrove.ui.constructor.elements;
using pellatrove.windows.@base;
using pellatrove.windows.dialogItems;
using pellatrove.windows.dialogManager.dialogWindowParams;
using quorlin.display;
using quorlin.events;
using quorlin.text;

namespace pellatrove.windows;

/// <summary>Hands over what a bonus location holds for who has finished it, and lets him share it.</summary>
public class BonusLocationCompleteDialog : DialogWithRewards
{
    public const string TEMPLATE = "PopupBonusLocComplete.json";
    public const string TRANSLATION_DOMAIN = "bonusLocCompleteDialog";

    [Element("PopupCanvas.tfSaleDescr")] protected TextField _tfSaleDescr;
    [Element("PopupCanvas.tfSaleDescrSecond")] protected TextField _tfSaleDescrSecond;
    [Element("PopupCanvas.ContainerSaleItems")] protected DisplayObjectContainer _containerSaleItems;
    [Element("PopupCanvas.ButtonOk")] protected UIButton _buttonOk;
    [Element("PopupCanvas.tfShare")] protected TextField _tfShare;
    [Element("PopupCanvas.CheckboxShare")] protected UIShareCheckBox _cbShare;

    public BonusLocationCompleteDialog() => useLayout(TEMPLATE);

    int locationId => ((BonusLocationCompleteParams)_params!).locationId;

    public override void initialize()
    {
        // The cross is moved from the plain close handler to onOkClick(), so using it also flies
        // the rewards and honours the share box.
        _buttonClose.removeEventListener(Event.TRIGGERED, onCloseClick);
        _buttonClose.addEventListener(Event.TRIGGERED, onOkClick);
        _buttonOk.addEventListener(Event.TRIGGERED, onOkClick);
        _tfTitle.text = text("txtTitle");
        _tfSaleDescr.text = text("txtLabel");
        _tfSaleDescrSecond.text = text("txtDeal");
        _buttonOk.label = text("btnGet");
        _tfShare.text = text("share");
        _cbShare.@checked = true;
        setRewardsItems();
    }

    public virtual void setRewardsItems() => _items = RewardRow.fill(_containerSaleItems, _repository.user.bonusRewards ?? []);

    /// <summary>The player has the rewards already, so they only fly to him.</summary>
    public virtual void onOkClick(Event @event)
    {
        // Either button takes both listeners away, so the flight can't be started twice.
        _buttonClose.removeEventListener(Event.TRIGGERED, onOkClick);
        _buttonOk.removeEventListener(Event.TRIGGERED, onOkClick);
        _rewardsLayer.disableManualCorrection(true);
        flyItems();
        _repository.user.updateUserIfNeed();
    }

    protected override void finish()
    {
        // share() runs only if the box is ticked. When it returns true the dialog stays open, and
        // onPostingEnded() closes it later.
        if (!_cbShare.@checked || !share()) onCloseClick();
    }

    public virtual void onPostingEnded(vantex.events.Event @event)
    {
        // Only a successful post is reported, but the dialog closes after any outcome.
        if (@event.type == SocialEvent.WALL_POST_SUCCESS)
            Analytics.trackDesign(CategoryViral.EARN_REWARD, 1, Analytics.areaLocation(locationId));
        onCloseClick();
    }

    public virtual void onCloseClick()
    {
        // Several paths lead here; the check makes the callback run once.
        if (_closed) return;

        close();
        _params!.callback?.Invoke();
    }

    /// <summary>
    /// Escape goes straight to closing, without the flight or the post.
    /// </summary>
    public override bool onEscapeButtonClicked()
    {
        onCloseClick();
        return true;
    }

    /// <returns>Whether the dialog has to wait for the post.</returns>
    bool share()
    {
        // With the publishing permission the story goes out with no callback to wait for, hence
        // false. Otherwise a wall post is sent, and its end is awaited.
        if (SocialApi.getInstance().havePermission(FbMobileApi.PUBLISH_ACTIONS))
        {
            StoryUtils.earnRewards();
            return false;
        }
        WallPost.send(Postings.getInstance().getBonusLocationCompletePosting(locationId), RefsConstants.POST_EARN_REWARD, onPostingEnded);
        return true;
    }

    static string text(string id) => T.domainText(TRANSLATION_DOMAIN, id);
}
