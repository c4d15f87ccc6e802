/*
 * Drives one letter box clip on the map: its star count, its full or empty look, the dialogs it
 * opens and a lesson about it. Opening a full box sends a letter flying, and the mailbox dialog is
 * created when it lands. The lesson starts in checkShowTutorial, waits there for open dialogs to
 * close, and is shown by checkNoDialogsToShowTutorial. Adding dialogs is locked from the start of
 * that wait until closeTutorial or cancelTutorial, so every way out of the lesson has to release
 * the lock.
 */
using corvant;
using corvant.data;
using corvant.easing;
using pellatrove;
using pellatrove.assets;
using pellatrove.domain;
using pellatrove.domain.tutorial;
using pellatrove.game;
using pellatrove.graphics.wrapperAnimators;
using pellatrove.locale;
using pellatrove.location;
using pellatrove.misc;
using pellatrove.quorlin.animation;
using pellatrove.quorlin.location;
using pellatrove.ui.constructor.elements;
using pellatrove.ui.constructor.fonts;
using pellatrove.windows.dialogManager;
using pellatrove.windows.dialogManager.dialogWindowParams;
using quorlin.display;
using vantex.events;
using vantex.geom;

namespace quenby.quorlin.location;

/// <summary>A letter box on the map. It counts the stars of its location, and opens when there are enough.</summary>
/// <remarks>Only its clip is on the map.</remarks>
public class QuenbyLocationMailBox : LocationMailBox
{
    public const string ANIMATION_DEAFAULT = BOX;
    public const string ANIMATION_EMPTY = BOX + "Empty";
    public const string TEXT_CONATAINER = "mailText";
    public const string TUTORIAL_LANGUAGE_KEY = "mailbox_clickTutor";
    public const string FLYING_LETTER_NAME = "LetterAnim";
    public const float FLYING_LETTER_SCALE_FACTOR = 9;

    /// <summary>Seconds.</summary>
    public const float DURATION_LETTER_FLY = 0.65f;

    public const uint TEXT_COLOR = 0xFFFFFF;
    public const int TEXT_WIDTH = 50;
    public const int TEXT_HEIGHT = 24;

    const string BOX = "locationAnimMailbox";

    // Both outlive the map: the lesson is given once in a run, and waits while a location is celebrated.
    protected static bool noTutorInThisSession;
    protected static int? _postponedEndedLevel;

    protected RigwellAnimationClip? _letterFlyingAnimation;
    protected bool _isTutorialActive;

    /// <summary>A letter flies.</summary>
    protected bool _isUnavailable;

    /// <summary>The level to which the map was moved for the lesson, 0 for none.</summary>
    protected int _mapScrolledToLevel;

    /// <summary>The lesson is due, but dialogs are open. No others may be added meanwhile.</summary>
    bool _isTutorialWaiting;

    static DialogManager dialogs => Repository.getInstance().dialogManager;

    public override void dispose()
    {
        // A lesson that waits or is on screen holds the dialog lock, which has to be released
        // before the box goes away.
        cancelTutorial();
        base.dispose();
    }

    public override void setMailBoxEmptyness(bool isEmpty)
    {
        // Compared before the base call, so the old value is still seen. An unchanged state
        // returns below, which keeps the running animation from starting over.
        var hasChanged = isEmpty != _isEmpty;
        base.setMailBoxEmptyness(isEmpty);
        if (!hasChanged) return;

        _animationClip.gotoAndPlay(isEmpty ? ANIMATION_EMPTY : ANIMATION_DEAFAULT);
        // The map may have set the hand cursor on the clip or on the container around it, so both
        // are cleared.
        if (isEmpty && _animationClip.parent is { } parent) _animationClip.useHandCursor = parent.useHandCursor = false;
    }

    public override void setStars(int curStars, int totalStars)
    {
        base.setStars(curStars, totalStars);
        // The field is made at the first call that finds a container, and later calls only change
        // its text.
        if (_txtStars == null && getTextContainer() is { } container)
        {
            var font = BitmapFontsManager.getInstance()!.locationLevelFont;
            // With a size of 50 by 24, these offsets put the middle of the field about at the
            // container's origin.
            _txtStars = new UITextField(TEXT_WIDTH, TEXT_HEIGHT, "", font, 24, TEXT_COLOR)
            {
                x = -26, y = -12, touchable = false, autoScale = true, style = TextStyleHelper.createGlow(4, 2000, 0),
            };
            container.addChild(_txtStars);
        }
        _txtStars?.text = $"{_curStars}/{_totalStars}";
    }

    public virtual Sprite? getTextContainer() => _animationClip.getBoneSlot(TEXT_CONATAINER) as Sprite;

    public override int getTuturialCircleRadius() => 90;

    // The letter

    public override void openMailBoxDialog(DisplayObject mapMailBox)
    {
        // The user needs a record of this location with the reward not yet taken. A missing record
        // returns here too.
        if (_isUnavailable || Repository.getInstance().user.findLocation(_location) is not { mailboxRewarded: false }) return;

        // The lesson is closed first because it holds the lock on adding dialogs, and one is
        // created as soon as the letter lands.
        closeTutorial();
        _isUnavailable = true;
        animateLetterAppearance(mapMailBox);
    }

    public override void openMailBoxNoStarsDialog()
    {
        if (_isUnavailable) return;

        closeTutorial();
        dialogs.createWindow(
            DialogList.NO_STARS_MAILBOX_DIALOG, new NoStarsWindowParams(_curStars, _totalStars, _location, null), top: true);
    }

    /// <summary>A letter flies out of the box to the middle of the window.</summary>
    public virtual void animateLetterAppearance(DisplayObject mapMailBox)
    {
        // Without the clip the landing step runs at once, so the dialog still opens.
        if (AssetManager.common?.createRigwellAnimationClip(FLYING_LETTER_NAME) is not { } letter)
        {
            animateLetterAppearanceCompleteHanlder();
            return;
        }
        var layer = ApplicationLayers.getInstance().dialogLayer;
        // The letter is added to the dialog layer and not to the map, so the box's origin is
        // converted to that layer's coordinates.
        var start = layer.globalToLocal(mapMailBox.localToGlobal(new Point(0, 0)));
        (letter.x, letter.y) = (start.x, start.y);
        letter.gotoAndPlay(FLYING_LETTER_NAME);
        layer.addChild(letter);
        _letterFlyingAnimation = letter;

        var (width, height) = (Repository.getInstance().stageWidth, Repository.getInstance().stageHeight);
        // The path starts at the box, bends towards the lower left and ends in the middle. In a
        // window of 800 by 600 the last two points are (0, 540) and (400, 300).
        var way = new BezierAnimator(letter, [start, new Point(0, 0.9f * height), new Point(0.5f * width, 0.5f * height)]);
        TweenLite.to(way, DURATION_LETTER_FLY, new TweenLiteVars().prop("progress", 1)
            .scale(letter.scaleX * FLYING_LETTER_SCALE_FACTOR).ease(Linear.easeOut).onComplete(animateLetterAppearanceCompleteHanlder));
    }

    /// <summary>
    /// Called at the end of the flight, or directly when there is no clip, hence the null check.
    /// Only here is _isUnavailable cleared, so a flight that never got here would leave the box
    /// closed to taps.
    /// </summary>
    public virtual void animateLetterAppearanceCompleteHanlder()
    {
        _letterFlyingAnimation?.removeFromParent(dispose: true);
        _letterFlyingAnimation = null;
        _isUnavailable = false;
        dialogs.createWindow(DialogList.MAILBOX_DIALOG, new MailBoxDialogParams(_mailBox!, _location, false));
    }

    // The lesson

    /// <summary>Only the first letter box of the whole map is explained, when a level has just filled it.</summary>
    public override bool checkShowTutorial(int endedLevel, Action<int>? scrollMapToLevelAction)
    {
        if (noTutorInThisSession || _curStars < _totalStars || !isFirstOfAll()) return false;

        var here = LocationManager.getLocationById(_location);
        // Both ends count: with levels 31 to 45, level 45 passes and 46 does not.
        if (endedLevel < here.levelBegin || endedLevel > here.levelEnd
            || Repository.getInstance().user.findLocation(_location) is not { mailboxRewarded: false }) return false;

        // The lock comes before the wait, so that no new dialogs prolong it. The listener is added
        // before the direct call below, which removes it again if nothing is open.
        dialogs.lockAddDialogs();
        _isTutorialWaiting = true;
        _ed.addEventListener(DialogEvent.CLOSE_DIALOG, checkNoDialogsToShowTutorial);
        _mapScrolledToLevel = here.levelEnd;
        scrollMapToLevelAction?.Invoke(_mapScrolledToLevel);
        // With no dialog open no close event would come, so the check is made once by hand. The
        // result is true even if the lesson still has to wait.
        checkNoDialogsToShowTutorial(null);
        return true;
    }

    public virtual void checkNoDialogsToShowTutorial(Event? @event)
    {
        // The listener stays in place here, and the next closed dialog asks again.
        if (dialogs.currentWindow() != null || dialogs.queueWindowsCount > 0) return;

        _ed.removeEventListener(DialogEvent.CLOSE_DIALOG, checkNoDialogsToShowTutorial);
        _isTutorialWaiting = false;
        var repository = Repository.getInstance();
        // The middle of the window in the clip's own coordinates, as the clip is handed to
        // showDialog together with the message.
        var middle = _animationClip.globalToLocal(new Point(repository.stageWidth * 0.5f, repository.stageHeight * 0.5f));
        var message = new TutorialActionDialogData
        {
            drawBlocker = true, direction = Direction.BOTTOM.name,
            cellX = middle.x, cellPX = middle.x, cellLX = middle.x, cellY = middle.y, cellPY = middle.y, cellLY = middle.y,
        };
        _tutorialView.drawCircleBlocker(_animationClip, 0, 0, getTuturialCircleRadius(), "tap");
        _tutorialView.showDialog(T.text(TUTORIAL_LANGUAGE_KEY), message, _animationClip);
        // The session flag is set only when the lesson appears, so one cancelled while waiting
        // does not count as given.
        _isTutorialActive = noTutorInThisSession = true;
        _ed.dispatchEvent(new UIEvent(UIEvent.FREEZE_SCROLL_CONTROLLERS));
    }

    public override void aftreScreenResized(Action<int>? scrollMapToLevelAction)
    {
        // The level is remembered after the lesson has ended, so the active flag is needed to
        // leave the map alone then.
        if (_isTutorialActive && _mapScrolledToLevel > 0) scrollMapToLevelAction?.Invoke(_mapScrolledToLevel);
    }

    /// <summary>The lesson may be given again. One that still waits keeps nobody from opening dialogs any more.</summary>
    public override void cancelTutorial()
    {
        // The waiting flag is cleared before the active one is set, so just one of the two
        // branches here releases the lock.
        if (_isTutorialWaiting)
        {
            _isTutorialWaiting = false;
            _ed.removeEventListener(DialogEvent.CLOSE_DIALOG, checkNoDialogsToShowTutorial);
            dialogs.unlockAddDialogs();
        }
        if (!_isTutorialActive) return;

        closeTutorial();
        // closeTutorial leaves this flag set, so a lesson that ends by opening the box counts as
        // given, and a cancelled one does not.
        noTutorInThisSession = false;
    }

    public virtual void closeTutorial()
    {
        if (!_isTutorialActive) return;

        _isTutorialActive = false;
        dialogs.unlockAddDialogs();
        _tutorialView.hideBlocker(animate: false);
        _tutorialView.hideDialog();
        _ed.dispatchEvent(new UIEvent(UIEvent.UNFREEZE_SCROLL_CONTROLLERS));
    }

    public override void setPostponedEndedLevelForCheck(int endedLevel) => _postponedEndedLevel = endedLevel;

    /// <summary>
    /// Reading also clears the level, so it is handed out once. Null means that none was postponed.
    /// </summary>
    public override int? popPostponedEndedLevelForCheck()
    {
        var level = _postponedEndedLevel;
        _postponedEndedLevel = null;
        return level;
    }

    /// <summary>
    /// Takes the lowest number among existing, ordinary locations whose box needs stars: 3, 7 and
    /// 12 give 3. If there are none, DefaultIfEmpty supplies 0, so Min doesn't throw.
    /// </summary>
    bool isFirstOfAll() => _location == LocationManager.getAllLocationData().Values
        .Where(static other => other is { exist: true, isBonus: false, mailBox.needStars: > 0 })
        .Select(static other => other.location).DefaultIfEmpty().Min();
}
