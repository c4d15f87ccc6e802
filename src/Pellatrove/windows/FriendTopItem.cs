using System.Globalization;
using com.morvane.pellatrove.analytics;
using corvant;
using corvant.data;
using dorrel.console;
using injection;
using pellatrove.domain;
using pellatrove.locale;
using pellatrove.quorlin.images;
using pellatrove.social;
using pellatrove.ui;
using pellatrove.ui.constructor;
using pellatrove.ui.constructor.data;
using pellatrove.ui.constructor.elements;
using quorlin.display;
using quorlin.text;
using BusEvent = vantex.events.Event;
using Event = quorlin.events.Event;

namespace pellatrove.windows;

/// <summary>The result of one friend, or of the player, in a level. Friends can be sent a life.</summary>
public class FriendTopItem : UIOrientation
{
    const double PHOTO_SIZE = 100;
    const int NAME_LENGTH = 13;

    // The life beats like a heart.
    const float BEAT = 0.7f, WIDER = 0.06f, LOWER = 0.08f;

    static readonly string[] TEMPLATES_LANDSCAPE =
        ["topListItem_landscape.json", "topListItemBoss_landscape.json", "topListItemhard_landscape.json"];

    static readonly string[] TEMPLATE_PORTRAIT =
        ["topListItem_portrait.json", "topListItemBoss_portrait.json", "topListItemHard_portrait.json"];

    [Element("tfPlayerName")] protected TextField _tfPlayerName;
    [Element("tfScore")] protected TextField _tfScore;
    [Element("ButtonLifesIcon")] protected UIButton _livesButton;
    [Element("Avatar")] protected DisplayObjectContainer _avatarPlace;
    [Element("Avatar.ContainerAvatar")] protected DisplayObjectContainer _containerAvatar;
    [Element("Avatar.PlayerAvatarFrame")] protected DisplayObject _playerFrame;
    [Element("Avatar.FriendAvatarFrame")] protected DisplayObject _friendFrame;
    [Element("Place_1")] protected DisplayObject _place1;
    [Element("Place_2")] protected DisplayObject _place2;
    [Element("Place_3")] protected DisplayObject _place3;
    [Element("PlaceDefault")] protected DisplayObject? _placeDefault;
    [Element("PlaceDefault.tfPlace")] protected TextField? _tfPlace;
    [Element("PlayerSelection")] protected DisplayObject _mePlayerSelection;

    protected readonly int _type;
    protected readonly TemplateData _templateLandscape, _templatePortrait;
    protected readonly SocialUser? _myUser;
    protected SocialUser? _curUser;
    protected string? _socialId;
    protected AvatarLoader? _avatar;
    protected double _iconStartScaleX, _iconStartScaleY;
    protected TweenLite? mailTween;

    public FriendTopItem(int type)
    {
        _type = type;
        _myUser = _repository.socialUser;
        setAtlases(AtlasManager.dialogAtlases);
        _templateLandscape = UITemplateManager.dialogTemplate(getTemplateLandscape());
        _templatePortrait = UITemplateManager.dialogTemplate(getTemplatePortrait());
        onResize(null);
    }

    static GiftHelper gifts => GiftHelper.getInstance();

    public virtual string getTemplateLandscape() => TEMPLATES_LANDSCAPE[_type];
    public virtual string getTemplatePortrait() => TEMPLATE_PORTRAIT[isOnlyDefaultFriendTopItemTemplate() ? FriendsTopPanel.TYPE_DEFAULT : _type];
    public override TemplateData getTemplateSocialLandscape() => _templateLandscape;
    public override TemplateData getTemplateSocialPortrait() => _templatePortrait;

    /// <summary>Whether all kinds of levels look the same in a high window.</summary>
    public virtual bool isOnlyDefaultFriendTopItemTemplate() => true;

    public override void onUIInitialized()
    {
        base.onUIInitialized();
        for (var i = 0; i < numChildren; i++)
            if (getChildAt(i) is var child) child.touchable = child == _livesButton;
        foreach (var hidden in new[] { _place1, _place2, _place3, _placeDefault, _mePlayerSelection }) hidden?.visible = false;
        setGiftVisible(false);
        _livesButton.addEventListener(Event.TRIGGERED, onLiveButtonClick);
        _tfScore.text = T.domainText(FriendsTopPanel.TRANSLATION_DOMAIN, "btnAsk");
    }

    /// <summary>Each layout has its own size of the life, around which it beats.</summary>
    public override void onTemplateChanged()
    {
        base.onTemplateChanged();
        (_iconStartScaleX, _iconStartScaleY) = (_livesButton.scaleX, _livesButton.scaleY);
        if (mailTween == null) return;

        mailTween.kill();
        playMailAnimation();
    }

    /// <param name="place">1 for the first; 0 for none.</param>
    public virtual void setContent(string? socialId, int score = 0, int place = 0)
    {
        _socialId = socialId;
        var isPlayer = _myUser != null && socialId == _myUser.userId;
        _curUser = SocialApi.getInstance().getFriendInfo(socialId) ?? (isPlayer ? _myUser : null);
        if (_curUser == null) return;

        _tfPlayerName.text = T.capitals(SocialUser.shorten(_curUser.getName(), NAME_LENGTH));
        _containerAvatar.addChild(_avatar = new AvatarLoader(_curUser.photo, PHOTO_SIZE, PHOTO_SIZE));
        _playerFrame.visible = _mePlayerSelection.visible = isPlayer;
        _friendFrame.visible = !isPlayer;
        if (!_curUser.inGame && !isPlayer) return;

        setGiftVisible(!isPlayer);
        _tfScore.text = score.ToString(CultureInfo.InvariantCulture);
        showPlace(place);
    }

    // Sending a life

    public virtual void onLiveButtonClick(Event @event)
    {
        CategoryInterface.buttonClickDialog("ButtonLifesIcon", Analytics.areaSelectedLv());
        gifts.addListetenerRequestToFriend(onConfirmSend, stopAsking);
        gifts.requestToFriend(_socialId, SocialTexts.getText(SocialTexts.HI_KEEP_YOUR_LIFE), null, false, "lifeSend", "send");
    }

    public virtual void onConfirmSend(BusEvent @event)
    {
        stopAsking(@event);
        Analytics.trackDesign(CategoryViral.LIFE_SEND_SHOWN, 1);
        gifts.addListetenerSendGiftToFriend(lifeSendCallback);
        gifts.sendGiftToFriend(_socialId!, Reward.TH_LIFE, 1);
    }

    public virtual void lifeSendCallback(BusEvent @event)
    {
        gifts.removeListetenerSendGiftToFriend(lifeSendCallback);
        Analytics.trackDesign(CategoryViral.LIFE_SEND_SUCCESS, 1);
        setGiftVisible(false);
    }

    public virtual void setGiftVisible(bool isVisible)
    {
        if (_destroyed)
        {
            Cc.log("sorry guys, i'm destroyed");
            return;
        }
        _livesButton.visible = isVisible;
        if (isVisible)
        {
            if (mailTween == null) playMailAnimation();
            return;
        }
        mailTween?.kill();
        mailTween = null;
    }

    public virtual void playMailAnimation() => beat(WIDER, -LOWER, scaleDownAnimation);

    public virtual void scaleDownAnimation() => beat(-WIDER, LOWER, playMailAnimation);

    public override void dispose()
    {
        mailTween?.kill();
        base.dispose();
        gifts.removeListetenerSendGiftToFriend(lifeSendCallback);
        stopAsking(null);
    }

    /// <param name="wider">Added to the scale that the layout gives it.</param>
    /// <param name="higher">The same.</param>
    protected void beat(float wider, float higher, Action next) => mailTween = TweenLite.to(_livesButton, BEAT, new TweenLiteVars()
        .prop("scaleX", (float)_iconStartScaleX + wider).prop("scaleY", (float)_iconStartScaleY + higher).onComplete(next));

    /// <summary>The next answer is about another friend.</summary>
    void stopAsking(BusEvent? @event) => gifts.removeListetenerRequestToFriend(onConfirmSend, stopAsking);

    void showPlace(int place)
    {
        if (place is >= 1 and <= 3)
        {
            new[] { _place1, _place2, _place3 }[place - 1].visible = true;
        }
        else if (place > 3 && _placeDefault != null)
        {
            _placeDefault.visible = true;
            _tfPlace!.text = place.ToString(CultureInfo.InvariantCulture);
        }
    }
}
