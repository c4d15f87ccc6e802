/*
 * Shows the number of letters and opens their dialog when pressed. Both events of the mail manager
 * lead to update, which reads the list again. The wobble is a loop: playIdleAnimation builds one
 * round, and the callback at its end comes back to playIdleAnimation through completeTimeLine. The
 * first update must run before the loop starts, because the loop reads _count and stops at zero.
 */
using System.Globalization;
using corvant;
using corvant.data;
using corvant.easing;
using injection;
using pellatrove.domain;
using pellatrove.domain.mails;
using pellatrove.ui.constructor.elements;
using pellatrove.windows.dialogManager;
using quorlin.display;
using quorlin.text;
using vantex.events;

namespace pellatrove.ui.menu;

/// <summary>Opens the player's letters, says how many there are, and wobbles while there are any.</summary>
public class MailButton : UIButton
{
    public static readonly double TIME_ROTATION = 0.34, TIME_SCALE = 0.3, ANGLE_ROTATION = 0.25;

    const int MOST = 9;
    const float LARGER = 1.1f;

    /// <summary>Seconds from one wobble to the next.</summary>
    const float PERIOD = 6;

    [Element("NewMail")] protected DisplayObject _newMail;
    [Element("NewMail.tfCount")] protected TextField _tfCount;

    protected MailManager _manager;
    protected int _count;
    protected TimelineLite? _timeLine;

    public override void onUIInitialized()
    {
        base.onUIInitialized();
        _manager = MailManager.getInstance();
        _manager.addEventListener(MailManager.MAIL_LOAD_COMPLETE, mailLoadHandler);
        _manager.addEventListener(MailManager.MAIL_UPDATE_STATUS, mailLoadHandler);
        update();
        playIdleAnimation();
    }

    /// <summary>A game without a letter box has no button for it.</summary>
    public virtual void update()
    {
        // Only a plain false hides the button. Without a dialog manager the expression is null,
        // and null differs from false, so the button stays visible.
        visible = Repository.getInstance().dialogManager?.hasWindow(DialogList.MAIL_DIALOG) != false;
        // The number has one digit at most: 4 letters show 4, and 12 show 9.
        _count = Math.Min(_manager.list.Count, MOST);
        setCount(_count);
        // The mark goes by hasNewMail but the wobble by _count, so the button can wobble while the
        // mark is hidden.
        _newMail.visible = _manager.hasNewMail();
    }

    public virtual void setCount(int count) => _tfCount.text = count.ToString(CultureInfo.InvariantCulture);

    public virtual void mailLoadHandler(Event @event) => update();

    public override void triggered() => Repository.getInstance().dialogManager.createWindow(DialogList.MAIL_DIALOG);

    /// <summary>What wobbles.</summary>
    public virtual DisplayObject getAnimationTarget() => this;

    public virtual void playIdleAnimation()
    {
        // Asked once per round. A round that has begun plays to its end even if the last letter
        // goes meanwhile.
        if (_count <= 0) return;

        _timeLine = new TimelineLite();
        _timeLine.append(scaleUp());
        _timeLine.append(rotateRight());
        _timeLine.append(rotateLeft());
        _timeLine.append(returnToNormal());
        // The four moves take 0.3 + 0.17 + 0.34 + 0.17 = 0.98 seconds, far less than PERIOD, so
        // they are over before the next round is built.
        _timeLine.addCallback(completeTimeLine, PERIOD);
        _timeLine.play();
    }

    public virtual TweenLite scaleUp()
    {
        // Runs while the round is being built, not when the move starts, so the round begins from
        // an upright button.
        getAnimationTarget().rotation = 0;
        return tween(TIME_SCALE, new TweenLiteVars().scale(LARGER));
    }

    public virtual TweenLite rotateRight()
    {
        getAnimationTarget().rotation = 0;
        return tween(TIME_ROTATION / 2, new TweenLiteVars().prop("rotation", (float)ANGLE_ROTATION).ease(Cubic.easeInOut));
    }

    /// <summary>
    /// Swings from one side to the other, twice the angle of the moves around it, and so takes
    /// twice their time. The mean speed stays the same.
    /// </summary>
    public virtual TweenLite rotateLeft() =>
        tween(TIME_ROTATION, new TweenLiteVars().prop("rotation", -(float)ANGLE_ROTATION).ease(Cubic.easeInOut));

    public virtual TweenLite returnToNormal() =>
        tween(TIME_ROTATION / 2, new TweenLiteVars().prop("rotation", 0f).scale(1));

    public virtual void completeTimeLine() => playIdleAnimation();

    public override void dispose()
    {
        // Stops the loop, or its callback would start a new round on a disposed button. There is
        // no timeline if there were no letters at the start.
        _timeLine?.kill();
        _manager?.removeEventListener(MailManager.MAIL_LOAD_COMPLETE, mailLoadHandler);
        _manager?.removeEventListener(MailManager.MAIL_UPDATE_STATUS, mailLoadHandler);
        stopTween();
        base.dispose();
    }

    TweenLite tween(double seconds, TweenLiteVars vars) => TweenLite.to(getAnimationTarget(), (float)seconds, vars);
}
