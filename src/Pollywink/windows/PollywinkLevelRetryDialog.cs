using injection;
using pellatrove.locale;
using pellatrove.social;
using pellatrove.windows;
using quorlin.text;

namespace pollywink.windows;

/// <summary>Says how the player comes to more lives.</summary>
[ElementMoved("PopupCanvas.ButtonVideo.VideoLivesIcon", "PopupCanvas.ButtonVideo.LifesIcon")]
[ElementMoved("PopupCanvas.ButtonVideoUnlim.UnlimLivesIcon", "PopupCanvas.ButtonVideoUnlim.LifesIcon")]
public class PollywinkLevelRetryDialog : LevelRetryDialog
{
    const string BREAKING = "AnimLooseHeart", BEATING = "AnimKeepHeart";
    const float LARGE_HEART = 1.3f;

    [Element("PopupCanvas.tfAsk")] protected TextField _tfAsk;
    [Element("PopupCanvas.tfTryAgain")] protected TextField _tfTryAgain;

    /// <summary>Where the layout has put what moves.</summary>
    (float button, float heart, float text) _places;

    static bool canAsk => SocialApi.getInstance().network != null;

    public override string getArmatureName() => hasLostLife ? BREAKING : BEATING;
    public override string getAnimationName() => getArmatureName();
    public override FriendsTopPanel getTopFriendsPanel() => new PollywinkFriendsTopPanel();

    public override void initialize()
    {
        base.initialize();
        _tfTryAgain.text = T.domainText(TRANSLATION_DOMAIN, _state.isRivalFaster ? "txtRival" : "txtRetry");
    }

    public override void onTemplateChanged()
    {
        base.onTemplateChanged();
        _places = (_buttonRetry.x, _containerAnim.y, _tfTryAgain.y);
        arrange();
    }

    /// <summary>Who can neither ask anybody nor watch a film finds the other button in the middle, and the rest shares the room.</summary>
    void arrange()
    {
        var isAlone = !canAsk && !_userCanSeeAdv;
        var room = isAlone ? _tfAsk.y - _places.text : 0;
        _buttonRetry.setPosition(isAlone ? (_buttonAsk.x + _places.button) / 2 : _places.button, _buttonRetry.y);
        _containerAnim.scaleX = _containerAnim.scaleY = isAlone ? LARGE_HEART : 1;
        _containerAnim.y = _places.heart + room / 4;
        _tfTryAgain.y = _places.text + room * 0.75f;
        _tfAsk.visible = !isAlone;
    }

    public override void updateUI()
    {
        base.updateUI();
        if (!canAsk) _buttonAsk.visible = false;
        arrange();
        _tfAsk.text = _userCanSeeAdv ? T.domainText("common", "watch") : T.domainText(TRANSLATION_DOMAIN, "txtAsk");
    }
}
