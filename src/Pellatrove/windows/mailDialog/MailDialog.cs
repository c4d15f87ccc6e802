using com.morvane.pellatrove.analytics;
using corvant;
using corvant.data;
using injection;
using pellatrove.domain;
using pellatrove.domain.mails;
using pellatrove.graphics.layers;
using pellatrove.locale;
using pellatrove.social;
using pellatrove.ui.components.scroll;
using pellatrove.ui.constructor.elements;
using pellatrove.windows.@base;
using pellatrove.windows.dialogManager.dialogWindowParams;
using quorlin.display;
using quorlin.events;
using quorlin.text;
using BusEvent = vantex.events.Event;

namespace pellatrove.windows.mailDialog;

/// <summary>The player's letters: presents and requests, of friends and of the game itself.</summary>
public class MailDialog : DialogWindowQuorlin, IMailListController
{
    public const string TEMPLATE_NAME_UNIVERSAL = "PopupMail.json";
    public const string TRANSLATION_DOMAIN = "mailDialog";

    /// <summary>Letters overlap a little.</summary>
    const float DISTANCE = -5;

    /// <summary>Each notch of the wheel brings about one more letter into sight.</summary>
    const float WHEEL_STEP = 26;

    /// <summary>Seconds in which it is shown that there are no letters, such as after the last one.</summary>
    const float APPEAR = 0.3f;

    [Injected] protected RewardEffectsLayer _rewardsLayer;

    [Element("PopupCanvas.tfTitle")] protected TextField _txtTitle;
    [Element("PopupCanvas.MailContainer")] protected UIGridScrollController _scrollController;
    [Element("PopupCanvas.NoMailBlock")] protected DisplayObject _noMailBlock;
    [Element("PopupCanvas.NoMailBlock.tfNoMail")] protected TextField _txtEmpty;
    [Element("PopupCanvas.NoMailBlock.ButtonInvite")] protected UIButton _buttonInvite;
    [Element("PopupCanvas.ButtonFbConnect")] protected UIFBConnectButton? _buttonFBConnect;
    [Element("PopupCanvas.tfConnect")] protected TextField? _txtConnect;

    protected readonly MailManager _manager = MailManager.getInstance();
    protected readonly ISocialApi _social = SocialApi.getInstance();

    /// <summary>Rewards fly from the letters, which therefore stay where they are.</summary>
    protected bool _freeze;

    public MailDialog()
    {
        _analyticsKey = "MailDialog";
        useLayout(TEMPLATE_NAME_UNIVERSAL);
    }

    public override void initialize()
    {
        _scrollController.ignoreWheelToggleEnableEvents = true;
        _scrollController.hasClipRect = true;
        _scrollController.setWheelStep(WHEEL_STEP);
        _txtTitle.text = text("txtTitle");
        _buttonInvite.label = text("btnInvite");
        _txtEmpty.text = text("txtEmpty");
        _txtConnect?.text = T.domainText("common", "textLoginFBForProgress");
        _buttonFBConnect?.setLogInOutParameters(true, false).setConnectDialogCloseCallback(updateUIForMobileFacebook);
        _buttonInvite.addEventListener(Event.TRIGGERED, inviteClickCallback);
        // Nobody can be invited: what stands above the button is in the middle.
        if (_social.network == null) _noMailBlock.y += _buttonInvite.height / 2;
        updateUIForMobileFacebook();

        // Nobody knows yet what is in the letter box.
        _noMailBlock.visible = false;
        _manager.addEventListener(MailManager.MAIL_LOAD_COMPLETE, updateTilesHandler);
        _manager.checkMail();
        _manager.showed = true;
        Analytics.trackDesign(CategoryViral.MAIL_OPEN, _manager.list.Count, Analytics.areaLastLv());
    }

    // The list

    public virtual void updateTilesHandler(BusEvent? @event)
    {
        _manager.markAllAsRed();
        if (_freeze) return;

        updateTiles(_manager.list);
        updateUIForMobileFacebook();
    }

    public virtual void updateTiles(List<MailData> mails)
    {
        var position = _scrollController.currentPosition.y;
        _scrollController.removeContent();
        foreach (var mail in mails)
        {
            var tile = new MailDialogTile(mail, this);
            tile.setTileSize(tile.width, tile.height + getDistanceTail());
            tile.setUser(_social.getFriendInfo(mail.friendId));
            _scrollController.addItem(tile);
        }
        _scrollController.repositionItems();
        _scrollController.setPosition(0, position, false);
    }

    public virtual float getDistanceTail() => DISTANCE;

    /// <summary>Friends write by the network: where there is one, the player is asked to log in, and then to invite them.</summary>
    public virtual void updateUIForMobileFacebook()
    {
        var isEmpty = _manager.list.Count == 0;
        var mustLogIn = _repository.isMobile && _social.network != null && !_social.isLoginedIn;
        _buttonFBConnect?.visible = isEmpty && mustLogIn;
        _txtConnect?.visible = isEmpty && mustLogIn;
        if (isEmpty && !_noMailBlock.visible)
        {
            _noMailBlock.alpha = 0;
            TweenLite.to(_noMailBlock, APPEAR, new TweenLiteVars().prop("alpha", 1));
        }
        _noMailBlock.visible = isEmpty;
        _txtEmpty.visible = !mustLogIn;
        _buttonInvite.visible = _social.network != null && !mustLogIn;
        _scrollController.visible = !isEmpty;
    }

    public virtual void inviteClickCallback(Event @event) => _social.openFriendListDialog(new FriendsListParams { empty = false });

    // Presents

    public virtual void showRewards(List<RewardAnimationData> rewards)
    {
        _freeze = true;
        _rewardsLayer.showRewards(rewards, unfreeze, boostersUpdated: false);
    }

    public virtual void unfreeze(Event @event)
    {
        _freeze = false;
        updateTilesHandler(null);
    }

    // The end

    public override void dispose()
    {
        Analytics.trackDesign(CategoryViral.MAIL_CLOSE, _manager.list.Count, Analytics.areaLastLv());
        _manager.removeEventListener(MailManager.MAIL_LOAD_COMPLETE, updateTilesHandler);
        _rewardsLayer?.removeFromParent(dispose: true);
        base.dispose();
    }

    static string text(string id) => T.domainText(TRANSLATION_DOMAIN, id);
}
