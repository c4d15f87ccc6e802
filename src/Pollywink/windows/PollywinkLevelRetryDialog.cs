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
    const string ANIMATION = "AnimLooseHeart";
    const float LARGE_HEART = 1.3f;

    [Element("PopupCanvas.tfAsk")] protected TextField _tfAsk;
    [Element("PopupCanvas.tfTryAgain")] protected TextField _tfTryAgain;

    static bool canAsk => SocialApi.getInstance().network != null;

    public override string getArmatureName() => ANIMATION;
    public override string getAnimationName() => ANIMATION;
    public override FriendsTopPanel getTopFriendsPanel() => new PollywinkFriendsTopPanel();

    public override void initialize()
    {
        base.initialize();
        _tfTryAgain.text = T.domainText(TRANSLATION_DOMAIN, "txtRetry");
    }

    /// <summary>Who has nobody to ask finds the other button in the middle, and the rest shares the room.</summary>
    public override void onTemplateChanged()
    {
        base.onTemplateChanged();
        if (canAsk) return;

        _buttonRetry.setPosition((_buttonAsk.x + _buttonRetry.x) / 2, _buttonRetry.y);
        var room = _tfAsk.y - _tfTryAgain.y;
        _containerAnim.scaleX = _containerAnim.scaleY = LARGE_HEART;
        _containerAnim.y += room / 4;
        _tfTryAgain.y += room * 0.75f;
    }

    public override void updateUI()
    {
        base.updateUI();
        if (!canAsk) _tfAsk.visible = _buttonAsk.visible = false;
        _tfAsk.text = _userCanSeeAdv ? T.domainText("common", "watch") : T.domainText(TRANSLATION_DOMAIN, "txtAsk");
    }
}
