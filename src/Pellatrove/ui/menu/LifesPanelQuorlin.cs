/*
 * Keeps a lives counter and the text beside it in step with the profile that the repository holds.
 * Two events drive it: UserEvent.UPDATED leads to update, which sets the number, and
 * UserEvent.LIFE_TIME_CHANGED leads to setLivesTime, which sets the text. A freeze takes these two
 * listeners away. An unfreeze puts them back and reads the profile afresh, which makes up for what
 * was missed meanwhile. The listeners for freezing itself stay on until dispose.
 */
using System.Globalization;
using com.morvane.pellatrove.analytics;
using dorrel.console;
using injection;
using pellatrove.domain;
using pellatrove.locale;
using pellatrove.ui.constructor.elements;
using pellatrove.windows.dialogManager;
using quorlin.display;
using quorlin.text;
using vantex.events;

namespace pellatrove.ui.menu;

/// <summary>Shows the player's lives and the time until the next one. It stands still while lives fly to it.</summary>
public class LifesPanelQuorlin : UIElement, IRewardPanel, IFreezePanel
{
    const string CHANNEL = "Life";

    [Element("tfLifesCount")] protected TextField _countTf;

    /// <summary>A countdown, or that there are all lives.</summary>
    [Element("tfFull")] protected TextField _full;

    [Element("InfinityIcon")] protected DisplayObject _infinity;

    /// <summary>The shop opens only while it is visible.</summary>
    [Element("ButtonAdd")] protected UIButton _addButton;

    [Element("IconHeartBg")] protected DisplayObject _icon;

    /// <summary>
    /// Set from freeze to unfreeze. Without it unfreeze does nothing, so it cannot add the update
    /// listeners a second time.
    /// </summary>
    protected bool _frozen;

    /// <summary>No countdown is shown, but a text, which follows the language.</summary>
    protected bool _canUpdateTextLives;

    /// <summary>The number of lives.</summary>
    public virtual TextField countTf => _countTf;

    /// <summary>The profile may be replaced while the panel is shown.</summary>
    protected UserLives _userLives => repository.user.lives;

    static Repository repository => Repository.getInstance();
    static string fullText => T.domainText("treeTop", "btnLives");

    public override void onUIInitialized()
    {
        base.onUIInitialized();
        initTouch(true);
        addUpdateListeners();
        _frozen = false;
        repository.addEventListener(UIEvent.FREEZE_PANELS, freeze);
        repository.addEventListener(UIEvent.UNFREEZE_PANELS, unfreeze);
        setLivesTime(0);
        LivesRestorer.onTimerTick(0);
        update();
    }

    public virtual DisplayObject getTargetIcon() => _icon;

    public virtual void unfreeze(Event? @event = null)
    {
        if (!_frozen) return;

        _frozen = false;
        // The listeners come back before the calls below, so an event sent during them would be
        // heard.
        addUpdateListeners();
        setLivesTime(0);
        update();
        LivesRestorer.onTimerTick(0);
    }

    public virtual void hideButton() => _addButton.visible = false;

    public virtual void freeze(Event? @event)
    {
        removeUpdateListeners();
        _frozen = true;
    }

    public virtual void addUpdateListeners()
    {
        repository.addEventListener(UserEvent.UPDATED, onUserUpdate);
        repository.addEventListener(UserEvent.LIFE_TIME_CHANGED, onUserLivesTimerUpdated);
    }

    public virtual void removeUpdateListeners()
    {
        repository.removeEventListener(UserEvent.UPDATED, onUserUpdate);
        repository.removeEventListener(UserEvent.LIFE_TIME_CHANGED, onUserLivesTimerUpdated);
    }

    /// <summary>
    /// Changes only the number on the screen. The profile stays as it is, and the next update
    /// writes its own number over this one.
    /// </summary>
    public virtual void setCount(int count) => _countTf.text = count.ToString(CultureInfo.InvariantCulture);

    public virtual void setInfinite(bool infinite)
    {
        _infinity.visible = infinite;
        _countTf.visible = !infinite;
    }

    public virtual void onAdd()
    {
        repository.dialogManager.createWindow(DialogList.SHOP_LIFE, null, top: true);
        CategoryInterface.buttonClickState("btnLives");
    }

    public override void triggered()
    {
        if (_addButton.visible) onAdd();
    }

    public virtual void onUserUpdate(Event @event) => update();

    public virtual void onUserLivesTimerUpdated(Event @event) => setLivesTime(((UserEvent)@event).timeToRestoreSec);

    public virtual void update()
    {
        // Unlimited lives are handled apart, because setLivesTime compares lives with the maximum
        // and knows nothing of them. The flag and the text are therefore set by hand.
        if (_userLives.hasUnlimitedLife)
        {
            _canUpdateTextLives = true;
            setInfinite(true);
            _full.text = fullText;
            LivesRestorer.onTimerTick(0);
            return;
        }
        Cc.logch(CHANNEL, "update:", _userLives.lives, "/", _userLives.maxLives);
        _canUpdateTextLives = false;
        setInfinite(false);
        setCount(_userLives.lives);
        // With 3 of 5 lives the method ends here and leaves the text to the next timer event. With
        // 5 of 5 there is nothing to wait for, so the text is set at once.
        if (_userLives.lives < _userLives.maxLives) return;

        setLivesTime(0);
        LivesRestorer.onTimerTick(0);
    }

    public virtual void setLivesTime(double timeSec)
    {
        // Both conditions are needed: 0 seconds with 4 of 5 lives still shows a time, and only 5
        // of 5 shows the text. Math.Round takes halves to the even number, so 12.5 seconds become
        // 12.
        _canUpdateTextLives = timeSec <= 0 && _userLives.lives >= _userLives.maxLives;
        _full.text = _canUpdateTextLives ? fullText : TimeUtil.formatHMS((int)Math.Round(timeSec), compact: true);
    }

    public override void onLangChanged()
    {
        // A running countdown is left alone, since the text would claim that no life is missing.
        if (_canUpdateTextLives) _full.text = fullText;
    }

    public override void dispose()
    {
        base.dispose();
        // The repository is shared and outlives the panel. A listener left on it would keep the
        // panel in memory and call it after its end.
        removeUpdateListeners();
        repository.removeEventListener(UIEvent.FREEZE_PANELS, freeze);
        repository.removeEventListener(UIEvent.UNFREEZE_PANELS, unfreeze);
    }
}
