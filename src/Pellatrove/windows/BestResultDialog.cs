/*
 * Compares the player's score with that of a friend in two animated columns and offers to post the
 * result. initialize() unpacks the window parameters first, because the columns, the analytics
 * area and the buttons all read the fields it sets. The animations start only once the dialog is
 * open and the player's photo has loaded, whichever happens last. Both sharing and closing lead to
 * finishingState(), which ends the level state; sharing hands it over as a callback, while closing
 * calls it directly.
 */
using System.Globalization;
using com.morvane.pellatrove.analytics;
using injection;
using pellatrove.assets;
using pellatrove.domain.top;
using pellatrove.locale;
using pellatrove.misc;
using pellatrove.quorlin.animation;
using pellatrove.quorlin.images;
using pellatrove.social;
using pellatrove.sound;
using pellatrove.state;
using pellatrove.ui.constructor.elements;
using pellatrove.ui.constructor.fonts;
using pellatrove.windows.@base;
using pellatrove.windows.dialogManager.dialogWindowParams;
using quorlin.display;
using quorlin.events;
using quorlin.text;

namespace pellatrove.windows;

/// <summary>Shows the player beside a friend whose result was just beaten. It leaves the level.</summary>
public class BestResultDialog : DialogWindowQuorlin
{
    public const string TRANSLATION_DOMAIN = "bestResultDialog";

    /// <summary>
    /// Each name serves twice: to create the clip and as the label from which gotoAndPlay() starts
    /// it.
    /// </summary>
    const string WINNER = "AnimColumnWin", LOSER = "AnimColumnLoss";
    const double PHOTO_SIZE = 100;

    [Injected] protected LevelTopHelper _levelTopHelper;

    [Element("PopupCanvas.ButtonShare")] protected UIButton _buttonShare;
    [Element("PopupCanvas.ButtonShare.tfLabel")] protected TextField _tfLabel;
    [Element("PopupCanvas.ContainerAnimWinner")] protected DisplayObjectContainer _containerForWinner;
    [Element("PopupCanvas.ContainerAnimLooser")] protected DisplayObjectContainer _containerForLooser;

    protected LevelState _state;
    protected SocialUser _friendInfo;
    protected int _friendScore, _myScore;
    protected ISocialApi _social;
    protected SocialUser? _user;
    protected int _level;
    /// <summary>
    /// Null when the common assets are absent or have no such clip. The dialog then works without
    /// that column.
    /// </summary>
    protected RigwellAnimationClip? _winnerAnimation, _loserAnimation;

    /// <summary>The player's photo is there.</summary>
    protected bool _loadComplete;

    public BestResultDialog() => useLayout(getTemplateLandscapeName());

    /// <summary>
    /// Reads _level, so it gives the right area only after initialize() has set that.
    /// </summary>
    string area => Analytics.areaLevel(_level);

    /// <summary>
    /// Called from the constructor, before any window parameters are read, so an override can't
    /// choose the template by the result.
    /// </summary>
    public virtual string getTemplateLandscapeName() => "bestResultDialog.json";

    public override void onUIInitialized()
    {
        base.onUIInitialized();
        _analyticsKey = "BestResultDialog";
        _tfTitle.text = T.domainText(TRANSLATION_DOMAIN, "txtTitle");
        _buttonShare.label = T.domainText(TRANSLATION_DOMAIN, "btnShare");
    }

    public override void initialize()
    {
        (_user, _social) = (_repository.socialUser, SocialApi.getInstance());
        var result = (BestResultWindowParams)_params!;
        (_state, _friendInfo, _friendScore, _myScore) = (result.state, result.friendInfo, result.friendScore, result.myScore);
        // Needed before the proposal is reported below, since the report's area is built from it.
        _level = _state.getLevel();
        initializeWinner();
        initializeLooser();
        _buttonShare.addEventListener(Event.TRIGGERED, onShare);
        Analytics.trackDesign(CategoryViral.BEAT_FRIEND_WALL_POST_PROPOSED, 1, area);
        _dialogManager!.soundManager.playJingle(Sounds.RATE_UP_JINGLE);
    }

    // The two columns

    public virtual void initializeWinner()
    {
        _winnerAnimation = makeColumn(WINNER, _containerForWinner);
        if (_winnerAnimation == null) return;

        // This loader alone gets a callback, so the start of both columns depends on the player's
        // photo and not on the friend's.
        setAnimIcon(_winnerAnimation, new AvatarLoader(_user?.photo, PHOTO_SIZE, PHOTO_SIZE, loadAvatarComplete));
        setAnimName(_winnerAnimation, _user?.getName() ?? "");
        setAnimScore(_winnerAnimation, _myScore);
    }

    public virtual void initializeLooser()
    {
        _loserAnimation = makeColumn(LOSER, _containerForLooser);
        if (_loserAnimation == null) return;

        setAnimIcon(_loserAnimation, new AvatarLoader(_friendInfo.photo, PHOTO_SIZE, PHOTO_SIZE));
        setAnimName(_loserAnimation, _friendInfo.firstName ?? "");
        setAnimScore(_loserAnimation, _friendScore);
    }

    /// <summary>
    /// A clip without this bone simply stays without the picture; the same goes for the texts.
    /// </summary>
    public virtual void setAnimIcon(RigwellAnimationClip animation, DisplayObject avatar) =>
        animation.getBoneSlot("AvatarContainer")?.addChild(avatar);

    public virtual void setAnimName(RigwellAnimationClip animation, string name) =>
        addText(animation, "TextName", name, 32, 22, 0x684030);

    public virtual void setAnimScore(RigwellAnimationClip animation, int score) =>
        addText(animation, "TextScore", score.ToString(CultureInfo.InvariantCulture), 48, 35, 0xFDCA42)
            .style = TextStyleHelper.createGlow(4, 2000, 0x724225);

    public virtual void loadAvatarComplete()
    {
        // The photo may arrive after the player has left, and then there is nothing to animate.
        if (_closed) return;

        _loadComplete = true;
        palyAnim();
    }

    /// <summary>
    /// Second of the two triggers. If the photo came first, palyAnim() returned early then and
    /// starts the columns now; if not, this call returns and loadAvatarComplete() starts them.
    /// </summary>
    public override void completeTweenOpen()
    {
        base.completeTweenOpen();
        palyAnim();
    }

    /// <summary>The columns grow when the dialog is open and the player's photo is there.</summary>
    public virtual void palyAnim()
    {
        if (!_loadComplete || !_opened) return;

        _winnerAnimation?.gotoAndPlay(WINNER);
        _loserAnimation?.gotoAndPlay(LOSER);
    }

    // Buttons

    public virtual void onShare(Event @event)
    {
        if (_closed) return;

        CategoryInterface.buttonClickDialog("btnShare", area);
        Analytics.trackDesign(CategoryViral.BEAT_FRIEND_WALL_POST_AGREE, 1, area);
        var levelName = _repository.user.findLevel(_level)?.name;
        // Posts the number in the level's name where it has one, so a level named "12" is posted
        // as 12. A missing level or a name that isn't a whole number falls back to _level.
        _levelTopHelper.postWall(
            int.TryParse(levelName, CultureInfo.InvariantCulture, out var level) ? level : _level,
            _myScore, _friendScore, _friendInfo, finishingState);
        // Closing here doesn't end the level state; that is left to the finishingState callback
        // given to postWall().
        close();
    }

    /// <summary>After sharing, the level is left when the player has posted or thought better of it.</summary>
    public virtual void finishingState() => _state.finishState();

    public override void onCloseClick(Event? @event)
    {
        // Keeps a repeated click from ending the level state twice.
        if (_closed) return;

        CategoryInterface.buttonClickDialog("btnClose", area);
        finishingState();
        close();
    }

    /// <summary>
    /// The pivot goes to the bottom centre, so the column stands on its container's origin. Null
    /// tells the caller to skip the photo, name and score.
    /// </summary>
    static RigwellAnimationClip? makeColumn(string name, DisplayObjectContainer container)
    {
        var column = AssetManager.common?.createRigwellAnimationClip(name);
        if (column == null) return null;

        column.alignPivot("center", "bottom");
        container.addChild(column);
        return column;
    }

    /// <summary>
    /// Returns the field even if the bone is missing, so a caller can go on to style it without a
    /// check. The width is fixed at 220, and autoScale shrinks longer texts to fit.
    /// </summary>
    static TextField addText(RigwellAnimationClip column, string bone, string text, int height, int size, uint color)
    {
        var field = new TextField(220, height, text, BitmapFontsManager.getInstance()!.defaultFont, size, color) { autoScale = true };
        column.getBoneSlot(bone)?.addChild(field);
        return field;
    }
}
