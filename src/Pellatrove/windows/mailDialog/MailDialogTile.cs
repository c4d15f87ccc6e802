using System.Globalization;
using injection;
using pellatrove.domain;
using pellatrove.domain.mails;
using pellatrove.locale;
using pellatrove.quorlin.images;
using pellatrove.social;
using pellatrove.ui;
using pellatrove.ui.constructor.data;
using pellatrove.ui.constructor.elements;
using pellatrove.windows.dialogItems;
using quorlin.display;
using quorlin.text;
using BusEvent = vantex.events.Event;
using Event = quorlin.events.Event;

namespace pellatrove.windows.mailDialog;

/// <summary>A letter in a list, with a button that takes the present or answers the request.</summary>
public class MailDialogTile : UIOrientationScrollableItem
{
    public const string TEMPLATE_NAME_UNIVERSAL = "MailItem.json";

    const double PHOTO_SIZE = 100;
    const int NAME_LENGTH = 16;

    /// <summary>How far the text of a letter without a time stands lower.</summary>
    const float LOWER = 9;

    const float ALPHA_DISABLED = 0.5f, LABEL_ALPHA_DISABLED = 1.6f;

    [Element("ButtonAsk")] protected UIButton? _btnMessage;
    [Element("ButtonAsk.tfLabel")] protected TextField? _tfButtonAsk;
    [Element("tfPlayerName")] protected TextField? _txtPlayerName;
    [Element("tfAskText")] protected TextField _txtAskText;
    [Element("tfTimer")] protected TextField _tfTimer;
    [Element("SendItem.tfCount")] protected TextField _tfCount;
    [Element("SendItem.ContainerImage")] protected DisplayObjectContainer _iconContainer;
    [Element("Avatar.ContainerAvatar")] protected DisplayObjectContainer _containerAvatar;

    protected readonly MailData _data;
    protected readonly IMailListController _controller;
    protected readonly MailManager _manager = MailManager.getInstance();
    protected readonly TemplateData _templateUnversal = UITemplateManager.dialogTemplate(TEMPLATE_NAME_UNIVERSAL);

    /// <summary>The sender.</summary>
    protected SocialUser? _user;
    protected DisplayObject? _avatar;

    /// <summary>The player has room for what is in the letter.</summary>
    protected bool _availableLife;

    /// <summary>The button hasn't been used, or what it did has failed.</summary>
    protected bool _enabled = true;

    public MailDialogTile(MailData data, IMailListController controller)
    {
        (_data, _controller) = (data, controller);
        setAtlases(AtlasManager.dialogAtlases);
        onResize(null);
        _repository.addEventListener(UserEvent.UPDATED, userUpdateHandler);
    }

    public virtual MailData data => _data;

    public override TemplateData? getTemplateSocialLandscape() => _templateUnversal;

    public override void onUIInitialized()
    {
        base.onUIInitialized();
        if (_btnMessage != null)
        {
            _btnMessage.stopImidiate = true;
            _btnMessage.addEventListener(Event.TRIGGERED, answerCallback);
        }
        _txtAskText.text = _data.description;
        _tfButtonAsk?.text = getLabel();
        _tfCount.text = getTextCount(_data.giftType);
        itemIcon();
        updateTime();
        userUpdateHandler(null);
    }

    public override void onPositionUpdated()
    {
        base.onPositionUpdated();
        if (_data.expired != 0) return;

        _txtPlayerName?.y += LOWER;
        _txtAskText.y += LOWER;
    }

    /// <param name="user">None for the game itself.</param>
    public virtual void setUser(SocialUser? user)
    {
        _user = user ?? SocialApi.getInstance().adminSocialProfile;
        updateSocialUser();
    }

    public virtual void updateSocialUser()
    {
        if (_avatar != null || _user == null) return;

        _txtPlayerName?.text = SocialUser.shorten(_user.getFullName(), NAME_LENGTH);
        _containerAvatar.addChild(_avatar = new AvatarLoader(_user.photo, PHOTO_SIZE, PHOTO_SIZE));
    }

    // What is in the letter

    public virtual string getLabel() => _data.mailType switch
    {
        MailData.TYPE_GIFT => T.domainText(MailDialog.TRANSLATION_DOMAIN, "btnGift"),
        MailData.TYPE_REQUEST => T.domainText(MailDialog.TRANSLATION_DOMAIN, "btnRequest"),
        _ => "",
    };

    public virtual string getTextCount(string? giftType) => giftType switch
    {
        Reward.TH_UNLIM_LIFE => TimeUtil.secondToStringShort(_data.count),
        _ when Reward.isBoosterByName(giftType) => "x " + _data.count.ToString(CultureInfo.InvariantCulture),
        _ => _data.count < 1 ? "" : _data.count.ToString(CultureInfo.InvariantCulture),
    };

    public virtual void itemIcon()
    {
        var name = _repository.rewardIconHelper.getIcon(getIconName(_data.giftType, _data.count));
        if (_atlases!.getTexture(name ?? "") is { } icon) _iconContainer.addIcon(icon);
    }

    public static string? getIconName(string? giftType, int count) => giftType == Reward.TH_COINS && count == 1 ? "coin_one" : giftType;

    /// <summary>The game's own letters wait for as long as the player likes.</summary>
    public virtual void updateTime()
    {
        if (_data.expired == 0)
        {
            _tfTimer.text = "";
            return;
        }
        var seconds = (int)Math.Max(0, (_data.expired - _repository.timeUtil.serverTimeMs) / 1000);
        _tfTimer.text = TimeUtil.formatDynamicDate(seconds, ApplicationConfig.getInstance().serverLang);
    }

    // Whether the button can be used

    /// <summary>Lives that are on their way take room, too.</summary>
    public virtual void userUpdateHandler(BusEvent? @event)
    {
        var lives = _repository.user.lives;
        availableLife(lives.lives + _manager.livesTakeProcessNum < lives.maxLives);
    }

    public virtual void availableLife(bool hasRoom)
    {
        _availableLife = _data.mailType == MailData.TYPE_REQUEST
            ? _data.giftType is MailData.GIFT_LIFE or MailData.GIFT_LOCATION
            : hasRoom || _data.giftType != MailData.GIFT_LIFE;
        btnMessageEnabled();
    }

    public virtual void btnMessageEnabled()
    {
        if (_btnMessage == null) return;

        var isEnabled = _btnMessage.enabled = _availableLife && _enabled;
        _btnMessage.alpha = isEnabled ? 1 : ALPHA_DISABLED;
        _tfButtonAsk?.alpha = isEnabled ? 1 : LABEL_ALPHA_DISABLED;
    }

    // Using it

    public virtual void answerCallback(Event @event)
    {
        _btnMessage!.enabled = _enabled = false;
        mailClick();
    }

    public virtual void mailClick()
    {
        if (ConnectDialog.showIfOffline()) revertButtonListener();
        else if (_data.mailType == MailData.TYPE_GIFT) take();
        else if (_data.mailType != MailData.TYPE_REQUEST) return;
        else if (_repository.isMobile && !SocialApi.getInstance().isLoginedIn) loginFacebookBeforeRequest();
        else _manager.sendResponse(_data, responseFailCallback);
    }

    public virtual void loginFacebookBeforeRequest() =>
        _repository.fbConnectManager.logInOutAndShowDialog(false, false, onFacebookConnectDialogClosed);

    public virtual void onFacebookConnectDialogClosed()
    {
        if (_destroyed) return;

        if (SocialApi.getInstance().isLoginedIn) mailClick();
        else revertButtonListener();
    }

    public virtual void responseFailCallback(MailData mail)
    {
        if (!_destroyed) revertButtonListener();
    }

    public virtual void revertButtonListener() => _btnMessage!.enabled = _enabled = true;

    public virtual void deleteCallback() => _manager.mailRemove(_data.mailId);

    /// <summary>An answer that is on its way still goes out: the friend has got the message already.</summary>
    public override void dispose()
    {
        _repository.removeEventListener(UserEvent.UPDATED, userUpdateHandler);
        base.dispose();
    }

    void take()
    {
        var name = getIconName(_data.giftType, _data.count) ?? "";
        _controller.showRewards([new RewardAnimationData(name, _iconContainer, _data.count)]);
        _iconContainer.removeChildren(dispose: true);
        _manager.takeMail(_data);
        userUpdateHandler(null);
    }
}
