using injection;
using pellatrove.domain;
using pellatrove.domain.mails;
using pellatrove.graphics.layers;
using pellatrove.locale;
using pellatrove.social;
using pellatrove.ui.components.scroll;
using pellatrove.ui.constructor.data;
using pellatrove.ui.constructor.elements;
using pellatrove.windows.dialogManager.dialogWindowParams;
using pellatrove.windows.mailDialog;
using pellatrove.windows.mapMenuDialog.tabs;
using quenby.windows.mapMenuDialog.tabs.items;
using quorlin.display;
using quorlin.events;
using quorlin.text;
using BusEvent = vantex.events.Event;

namespace quenby.windows.mapMenuDialog.tabs;

/// <summary>The player's letters: presents and requests.</summary>
public class MenuMailTab : BaseMenuTab, IMailListController
{
    public const string TRANSLATION_DOMAIN = "mailDialog";
    public const string TEMPLATE_SOC = "MailBlock_social.json";
    public const string TEMPLATE_MOB = "MailBlock_mob_portrait.json";
    public const string TEMPLATE_MOB_16x9 = "MailBlock_mob_landscape.json";
    public const float TILE_HEIGHT = 119, TILE_EXTRA_HEIGHT = 37;

    const float SPRING = 0.15f;

    [Injected] protected RewardEffectsLayer _rewardsLayer;

    [Element("tfTitle")] protected TextField _tfTitle;
    [Element("NoMailBlock")] protected DisplayObject _noMailBlock;
    [Element("NoMailBlock.tfNoMail")] protected TextField _txtEmpty;
    [Element("NoMailBlock.ButtonInvite")] protected UIButton _buttonInvite;
    [Element("ButtonFbConnect")] protected UIFBConnectButton? _buttonFBConnect;
    [Element("ContainerItems")] protected UIGridScrollController _scrollController;

    protected readonly MailManager _manager = MailManager.getInstance();
    protected readonly ISocialApi _social = SocialApi.getInstance();

    /// <summary>Rewards fly from the letters, which therefore stay where they are.</summary>
    protected bool _freeze;

    public MenuMailTab() => onResize(null);

    public override TemplateData? getTemplateSocialLandscape() => layout(TEMPLATE_SOC);
    public override TemplateData? getTemplateSocialPortrait() => layout(TEMPLATE_MOB);
    public override TemplateData? getTemplateMobileLandscape4x3() => layout(TEMPLATE_MOB);
    public override TemplateData? getTemplateMobileLandscape16x10() => layout(TEMPLATE_MOB_16x9);

    public override void onUIInitialized()
    {
        base.onUIInitialized();
        _scrollController.ignoreWheelToggleEnableEvents = true;
        _scrollController.hasClipRect = true;
        _scrollController.setReverseChild(true, false);
        _scrollController.setOffset(0, 0, 0, TILE_EXTRA_HEIGHT);
        _scrollController.setSpringDirections(0, 0, 0, SPRING);
        _buttonInvite.addEventListener(Event.TRIGGERED, inviteClickCallback);
    }

    public override void initialize(MapMenuTabParams? @params)
    {
        _tfTitle.text = text("txtTitle");
        _buttonInvite.label = text("btnInvite");
        _txtEmpty.text = text("txtEmpty");
        _noMailBlock.visible = false;
        _manager.addEventListener(MailManager.MAIL_LOAD_COMPLETE, updateTilesHandler);
        _manager.checkMail();
        _manager.showed = true;
        updateUIForMobileFacebook();
    }

    public override void onTemplateChanged()
    {
        base.onTemplateChanged();
        updateUIForMobileFacebook();
    }

    // The list

    public virtual void updateTilesHandler(BusEvent? @event)
    {
        _manager.markAllAsRed();
        if (_freeze) return;

        _noMailBlock.visible = _manager.list.Count == 0;
        _scrollController.removeContent();
        foreach (var mail in _manager.list)
        {
            var tile = new MailTabTile(mail, this);
            tile.setUser(_social.getFriendInfo(mail.friendId));
            tile.setTileSize(_scrollController.viewPort.width, TILE_HEIGHT);
            _scrollController.addItem(tile);
        }
        _scrollController.repositionItems();
        _scrollController.setPosition(0, 0, false);
        updateUIForMobileFacebook();
    }

    /// <summary>Friends come by the network: where there is one, the player is asked to log in.</summary>
    public virtual void updateUIForMobileFacebook()
    {
        var (isEmpty, hasNetwork) = (_manager.list.Count == 0, _social.network != null);
        if (_repository.isMobile) _noMailBlock.visible = isEmpty && (_social.isLoginedIn || !hasNetwork);
        _buttonFBConnect?.visible = _repository.isMobile && isEmpty && !_social.isLoginedIn;
        _buttonInvite.visible = hasNetwork;
        _scrollController.visible = !_noMailBlock.visible && _buttonFBConnect?.visible != true;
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

    public override void dispose()
    {
        if (_destroyed) return;

        _manager.removeEventListener(MailManager.MAIL_LOAD_COMPLETE, updateTilesHandler);
        _rewardsLayer?.removeFromParent(dispose: true);
        base.dispose();
    }

    static string text(string id) => T.domainText(TRANSLATION_DOMAIN, id);
}
