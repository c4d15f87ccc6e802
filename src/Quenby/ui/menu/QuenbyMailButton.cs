using pellatrove.ui.menu;
using quorlin.display;
using quorlin.events;
using quorlin.text;

namespace quenby.ui.menu;

/// <summary>Only its badge wobbles. Whoever holds it opens the letters.</summary>
public class QuenbyMailButton : MailButton
{
    /// <summary>For a button that code has made. Call it before the button begins to work.</summary>
    public virtual void setBadge(DisplayObject newMail, TextField count) => (_newMail, _tfCount) = (newMail, count);

    /// <summary>The letters have a page, and not a dialog of their own.</summary>
    public override void update()
    {
        base.update();
        visible = true;
    }

    public override DisplayObject getAnimationTarget() => _newMail;

    public override void triggered() => dispatchEventWith(Event.TRIGGERED, true);
}
