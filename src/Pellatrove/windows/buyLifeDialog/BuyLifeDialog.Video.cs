using com.morvane.pellatrove.analytics;
using injection;
using pellatrove.domain.billingItem;
using pellatrove.locale;
using pellatrove.ui.constructor.elements;
using quorlin.display;
using quorlin.text;
using BusEvent = vantex.events.Event;
using Event = quorlin.events.Event;

namespace pellatrove.windows.buyLifeDialog;

/// <remarks>This part offers a film for lives. Without one, the dialog is as much lower.</remarks>
public partial class BuyLifeDialog
{
    [Element("PopupCanvas.BlockFreeLives")] protected DisplayObjectContainer _blockFreeLives;
    [Element("PopupCanvas.BlockFreeLives.tfFreeLives")] protected TextField _tfFreeLives;

    // Only one of them is seen: which, the offer decides.
    [Element("PopupCanvas.BlockFreeLives.ButtonVideo")] protected UIButton _buttonVideo;
    [Element("PopupCanvas.BlockFreeLives.ButtonVideo.VideoLivesIcon")] protected DisplayObject _heartVideoLives;
    [Element("PopupCanvas.BlockFreeLives.ButtonVideoUnlim")] protected UIButton _buttonVideoUnlim;
    [Element("PopupCanvas.BlockFreeLives.ButtonVideoUnlim.UnlimLivesIcon")] protected DisplayObject _heartVideoUnlimitedLives;

    protected BillingItem? _videoLivesBillingItem;
    protected bool _userCanSeeAdv;

    /// <summary>As the layout has them.</summary>
    protected float _initialBgHeight, _initialWoodBgHeight, _initialCanvasY;

    // The layout

    public override void onResize(BusEvent? e)
    {
        base.onResize(e);
        _initialCanvasY = _canvas.y;
        checkAdsVisible();
    }

    public virtual float getFreeLivesHeight() => _blockFreeLives.height;

    public virtual void checkAdsVisible()
    {
        var missing = _userCanSeeAdv ? 0 : getFreeLivesHeight();
        _bg.height = _initialBgHeight - missing;
        _woodTexture?.height = _initialWoodBgHeight - missing;
        _canvas.y = _initialCanvasY + missing / 2;
        _blockFreeLives.visible = _userCanSeeAdv;
    }

    // The offer

    public virtual BillingItem? getVideoLot() => LivesVideoLots.current(ascending: true);

    /// <summary>Goes behind the names of the buttons in reports.</summary>
    public virtual string getVideoLotName() => _userCanSeeAdv ? "___" + _videoLivesBillingItem!.nameItem : "";

    public virtual void updateAdvStatus() =>
        _userCanSeeAdv = _repository.adManager.isAvaliable && _user.canSeeVideoAdvForLife && _videoLivesBillingItem != null;

    public virtual void onCheckVideoAvailability()
    {
        updateAdvStatus();
        checkAdsVisible();
        if (!_userCanSeeAdv) return;

        _repository.buyLivesOpeningCount++;
        CategoryInterface.buttonGenerateDialog("generated_" + _videoLivesBillingItem!.nameItem);
        SessionManager.sendVideoAdsLivesGenerated();
        _buttonVideoUnlim.visible = _videoLivesBillingItem.hasUnlimitedLife;
        _buttonVideo.visible = !_videoLivesBillingItem.hasUnlimitedLife;
    }

    // The film

    public virtual void onVideoClick(Event @event) =>
        _billingApi.buy(_videoLivesBillingItem!, onSuccessVideo, onFailVideo, isVideo: true);

    public virtual void onSuccessVideo()
    {
        _repository.buyLivesOpeningCount = 0;
        CategoryInterface.buttonClickDialog("eventRewardsReceived_" + _videoLivesBillingItem!.nameItem);
        SessionManager.sendVideoAdsLivesViewed();
        _currentHeart = _videoLivesBillingItem.hasUnlimitedLife ? _heartVideoUnlimitedLives : _heartVideoLives;
        if (_videoLivesBillingItem.hasUnlimitedLife) buyUnlimitedButton_successHandler();
        else buyButton_successHandler();
    }

    /// <summary>The player may try again.</summary>
    public virtual void onFailVideo() { }

    void measure()
    {
        _initialBgHeight = _bg.height;
        _initialWoodBgHeight = _woodTexture?.height ?? 0;
    }

    void setVideoButtons()
    {
        _tfFreeLives.text = T.domainText(TRANSLATION_DOMAIN, "freeLives");
        foreach (var button in new[] { _buttonVideo, _buttonVideoUnlim })
        {
            button.label = T.domainText("common", "for_movie_adv");
            button.addEventListener(Event.TRIGGERED, onVideoClick);
        }
    }
}
