/*
 * Lets the player pick one to five stars and leads him to the rating page or to a letter. The
 * dialog starts with all five given; a tapped star goes through onRateStarChanged, which shows
 * either the block with the rate button or the one with the text field. What must outlast the
 * dialog lies in LocalData: whether he is done with rating, how often he has closed it, and the
 * day of the last time. The static methods read and count these without an instance. A letter
 * leaves through sendReview, and its answer marks him as done even when the dialog has closed
 * meanwhile.
 */
using System.Globalization;
using dorrel.console;
using injection;
using pellatrove.domain;
using pellatrove.locale;
using pellatrove.misc;
using pellatrove.net;
using pellatrove.net.methods;
using pellatrove.ui.components.textInput;
using pellatrove.ui.constructor.elements;
using pellatrove.windows.@base;
using Platform;
using quorlin.display;
using quorlin.events;
using quorlin.text;

namespace pellatrove.windows.appRateDialog;

/// <summary>Asks the player to rate the game. Who gives it fewer than five stars writes to its makers instead.</summary>
public class AppRateDialog : DialogWindowQuorlin
{
    public const string TEMPLATE_NAME_UNIVERSAL = "PopupGameRate.json";
    public const string TRANSLATION_DOMAIN = "appRateDialog";

    /// <summary>
    /// The last three are keys in LocalData. Under another name the values stored on a device are
    /// no longer found, and the count begins anew.
    /// </summary>
    const string CHANNEL = "RateDialog :: ", RATED = "rated", SHOWN = "app_rate_dialog_shown_counter", DATE = "app_rate_dialog_shown_date";

    /// <summary>Who closes the dialog so often wants to be left alone.</summary>
    const int MOST_TIMES = 4;

    /// <summary>
    /// Set by the constructor and not cleared in this class, so it holds until the program ends.
    /// </summary>
    public static bool isShownedThisSession;

    [Element("PopupCanvas.tfTitle")] protected TextField _txtTitle;
    [Element("PopupCanvas.ContainerAnimRate")] protected DisplayObjectContainer? _containerAnimRate;
    [Element("PopupCanvas.RateStar_1")] protected RateStar _imgStar1;
    [Element("PopupCanvas.RateStar_2")] protected RateStar _imgStar2;
    [Element("PopupCanvas.RateStar_3")] protected RateStar _imgStar3;
    [Element("PopupCanvas.RateStar_4")] protected RateStar _imgStar4;
    [Element("PopupCanvas.RateStar_5")] protected RateStar _imgStar5;

    [Element("PopupCanvas.BlockStarsReview")] protected DisplayObject _containerStarsReview;
    [Element("PopupCanvas.BlockStarsReview.ButtonStarsFive")] protected UIButton _cmdRate5Stars;

    [Element("PopupCanvas.BlockWriteReview")] protected DisplayObject _containerWriteReview;
    [Element("PopupCanvas.BlockWriteReview.BgInnerBox")] protected DisplayObject _imgBgInnerBox;
    [Element("PopupCanvas.BlockWriteReview.tfTitleMessage")] protected TextField _lblReviewTitle;
    [Element("PopupCanvas.BlockWriteReview.tfMessage")] protected TextField _lblReviewInput;
    [Element("PopupCanvas.BlockWriteReview.ButtonSend")] protected UIButton _cmdSendReview;
    [Element("PopupCanvas.BlockWriteReview.tfConfirmSend")] protected TextField _lblSentSuccessfully;

    protected RateStar[] _rateStars = [];
    /// <summary>
    /// From 1 to 5. It also picks the word form in rateText, so it must be set before a label is
    /// made.
    /// </summary>
    protected int _userRate;
    /// <summary>
    /// What sendReview sends. It stays empty until the input reports a change, so the hint shown in
    /// the field isn't taken for a letter.
    /// </summary>
    protected string _reviewText = "";
    protected string _defaultInputText = "";
    protected TextInputWrapper? _textInputWrapper;

    public AppRateDialog()
    {
        isShownedThisSession = true;
        useLayout(TEMPLATE_NAME_UNIVERSAL);
    }

    // When it is due

    /// <summary>The player has rated the game, or can't.</summary>
    public static bool isAlreadyRated()
    {
        var (rated, isEnabled) = (LocalData.getInstance().getInt(RATED), Repository.getInstance().user.rateDialogEnabled);
        Cc.log($"{CHANNEL}LocalData(rated) = {rated}, rateDialogEnabled = {isEnabled}");
        return rated >= 1 || !isEnabled;
    }

    public static bool getIsShownToday()
    {
        var last = LocalData.getInstance().getString(DATE);
        Cc.log($"{CHANNEL}lastShowedDate = {last}, todayDate = {today}");
        return last == today;
    }

    /// <returns>Whether the player has closed it often enough.</returns>
    public static bool increaseDialogCloseCounter()
    {
        // The count goes up before it is compared: with 3 stored it becomes 4, and this call is
        // the first to return true. Later calls return true as well.
        var data = LocalData.getInstance();
        var count = data.getInt(SHOWN) + 1;
        data.setInt(SHOWN, count);
        data.setString(DATE, today);
        Cc.log($"{CHANNEL}increaseDialogCloseCounter, shownCounter := {count}");
        return count >= MOST_TIMES;
    }

    /// <summary>
    /// Worked out anew at each use, from the player's local day. The invariant culture keeps the
    /// text the same in all languages, which matters because getIsShownToday compares plain
    /// strings.
    /// </summary>
    static string today => Host.Time.GetLocalNow().ToString("yyyy-MM-dd", CultureInfo.InvariantCulture);

    // The stars

    public override void initialize()
    {
        _rateStars = [_imgStar1, _imgStar2, _imgStar3, _imgStar4, _imgStar5];
        // Five to begin with, as the stars start out checked. It has to come before
        // switchMode5Stars, whose label depends on it.
        _userRate = _rateStars.Length;
        foreach (var star in _rateStars) star.setTriggeredCallback(onRateStarChanged);
        _txtTitle.text = text("txtTitle");
        _lblReviewTitle.text = text("suggest_1");
        _lblReviewInput.text = _defaultInputText = text("suggest_2");
        switchMode5Stars();
        _cmdRate5Stars.addEventListener(Event.TRIGGERED, onRate5Click);
        _cmdSendReview.addEventListener(Event.TRIGGERED, onSendReviewClick);
        if (getAnimation() is { } animation) _containerAnimRate?.addChild(animation);
    }

    /// <summary>Looks over the dialog; none when there is nobody.</summary>
    public virtual DisplayObject? getAnimation() => null;

    public virtual void onRateStarChanged(RateStar rateStar)
    {
        // The place in the array gives the rating: the third star has index 2, so the rating is 3,
        // and the stars with index 0 to 2 are checked while 3 and 4 are not.
        _userRate = System.Array.IndexOf(_rateStars, rateStar) + 1;
        foreach (var (index, star) in _rateStars.Index()) star.isChecked = index < _userRate;
        if (_userRate == _rateStars.Length) switchMode5Stars();
        else switchMode4to1Stars();
    }

    public virtual void switchMode5Stars()
    {
        (_containerStarsReview.visible, _containerWriteReview.visible) = (true, false);
        _cmdRate5Stars.label = rateText("star_5");
    }

    public virtual void switchMode4to1Stars()
    {
        (_containerStarsReview.visible, _containerWriteReview.visible, _lblSentSuccessfully.visible) = (false, true, false);
        // One star has its own label; two to four share one.
        _cmdSendReview.label = rateText(_userRate == 1 ? "star_1" : "star_2_4");
        // The wrapper is made once. When the player goes from two stars to five and back, he keeps
        // the same input and what he has written.
        if (_textInputWrapper != null) return;

        _textInputWrapper = new TextInputWrapper(_lblReviewInput, _defaultInputText, textInput_inputChangeCallback);
        _textInputWrapper.activate();
    }

    public virtual void onRate5Click(Event @event)
    {
        // Opening the page already counts as having rated; whether he does rate there isn't known
        // here. The dialog then closes through close, so the counter doesn't go up.
        LocalData.getInstance().setInt(RATED, 1);
        OpenURL.open(ApplicationConfig.getInstance().rateUrl);
        close();
    }

    // The letter to the makers

    public virtual void textInput_inputChangeCallback()
    {
        _reviewText = _lblReviewInput.text?.Trim() ?? "";
        // Only the label gets the hint back; the text to send stays empty.
        if (_reviewText == "") _lblReviewInput.text = _defaultInputText;
    }

    public virtual void onSendReviewClick(Event @event)
    {
        increaseDialogCloseCounter();
        sendReview();
    }

    public virtual void sendReview()
    {
        // Taken off until the answer comes, so that a second click doesn't send the letter twice.
        _cmdSendReview.removeEventListener(Event.TRIGGERED, onSendReviewClick);
        ApiConnector.getInstance().call(new MethodSaveFeedback(_reviewText), onSendReviewCompleted);
    }

    /// <summary>Whatever the answer is, the player isn't asked again. What didn't arrive he may send once more.</summary>
    public virtual void onSendReviewCompleted(ValueMap response)
    {
        // Before the check for a closed dialog, because the answer to a letter sent by
        // onCloseClick can arrive after closing and must still count.
        LocalData.getInstance().setInt(RATED, 1);
        if (_closed) return;

        if (!response.ContainsKey("response"))
        {
            // Without a "response" key the letter counts as not arrived: the button works again
            // and the text is still there.
            _cmdSendReview.addEventListener(Event.TRIGGERED, onSendReviewClick);
            return;
        }
        _textInputWrapper?.deactivate();
        _imgBgInnerBox.visible = _lblReviewTitle.visible = _lblReviewInput.visible = false;
        _lblSentSuccessfully.visible = true;
        _lblSentSuccessfully.text = text("success");
        _cmdSendReview.label = T.domainText("common", "continue");
        // The same button now closes the dialog. Its handler for sending was removed in
        // sendReview.
        _cmdSendReview.addEventListener(Event.TRIGGERED, onCloseClick);
        foreach (var star in _rateStars) star.deactivateTouch();
    }

    // Closing

    public override void onCloseClick(Event? @event)
    {
        if (_closed) return;

        // Nobody is told of a lost connection only because he closes a dialog.
        if (increaseDialogCloseCounter() && ApiConnector.getInstance().online) sendReview();
        close();
    }

    public override void dispose()
    {
        // There is no wrapper if the player has never chosen fewer than five stars.
        _textInputWrapper?.dispose();
        base.dispose();
    }

    string rateText(string id) => T.domainText(TRANSLATION_DOMAIN, id, [TextForm.of(_userRate)]);

    static string text(string id) => T.domainText(TRANSLATION_DOMAIN, id);
}
