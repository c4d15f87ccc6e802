using corvant;
using corvant.data;
using injection;
using pellatrove.domain;
using pellatrove.ui.constructor.elements;
using pellatrove.ui.field;
using pellatrove.ui.field.interfaces;
using quorlin.display;
using vantex.events;
using vantex.geom;
using TouchedEvent = quorlin.events.Event;

namespace pellatrove.booster;

/// <summary>The buttons of a level's boosters. Each game says which it has.</summary>
public abstract class BoostersPanelQuorlin : UIElement, IBoostersPanel
{
    /// <summary>Seconds, and the greatest angle: a button wiggles when it might help.</summary>
    public const float TIME_BOOSTER_ANIMATE = 0.3f, AMPLITUDE_BOOSTER_ANIMATE = 0.52f;

    [Injected] protected IEventDispatcher _ed;

    protected readonly Repository _repository = Repository.getInstance();
    protected readonly List<string> _unlockedBoosters = [];
    protected BoosterButton? _currentBoosterAnimating;

    public abstract Dictionary<string, BoosterData> boosterMap { get; }

    IEnumerable<BoosterData> present => boosterMap.Values.Where(static booster => booster.exists);

    public override void onUIInitialized()
    {
        base.onUIInitialized();
        _repository.addEventListener(UserEvent.UPDATED, onUserUpdated);
        _repository.addEventListener(UIEvent.FREEZE_PANELS, freeze);
        _repository.addEventListener(UIEvent.UNFREEZE_PANELS, unfreeze);
        updateBoosters(_repository.user.boosters);
        foreach (var booster in boosterMap.Values) booster.button.setVisible(booster.exists);
        enableButtons();
    }

    public override void dispose()
    {
        if (_destroyed) return;

        _repository.removeEventListener(UserEvent.UPDATED, onUserUpdated);
        _repository.removeEventListener(UIEvent.FREEZE_PANELS, freeze);
        _repository.removeEventListener(UIEvent.UNFREEZE_PANELS, unfreeze);
        if (_currentBoosterAnimating != null) TweenLite.killTweensOf(_currentBoosterAnimating);
        base.dispose();
    }

    // Numbers

    public virtual void freeze(Event @event) => _repository.removeEventListener(UserEvent.UPDATED, onUserUpdated);

    public virtual void unfreeze(Event @event)
    {
        _repository.addEventListener(UserEvent.UPDATED, onUserUpdated);
        updateBoosters(_repository.user.boosters);
    }

    public virtual void onUserUpdated(Event @event) => updateBoosters(_repository.user.boosters);

    public virtual void updateBoosters(UserBoosters boosters)
    {
        foreach (var name in boosterMap.Keys) setText(name, boosters.getCount(name));
    }

    public virtual void setText(string boosterName, int count) => getBoosterButton(boosterName)?.setText(boosterName, count);

    // Buttons

    public virtual void enableButtons()
    {
        foreach (var booster in present)
            if (!booster.button.hasEventListener(TouchedEvent.TRIGGERED))
                booster.button.addEventListener(TouchedEvent.TRIGGERED, onClickBoosterButton);
    }

    public virtual void disableButtons()
    {
        foreach (var booster in present) booster.button.removeEventListener(TouchedEvent.TRIGGERED, onClickBoosterButton);
    }

    public virtual void onClickBoosterButton(TouchedEvent @event) => _ed.dispatchEvent(
        new BoosterEvent(BoosterEvent.BOOSTER, getBoosterByButtonName(((DisplayObject)@event.currentTarget!).name)));

    public virtual string? getBoosterByButtonName(string buttonName) =>
        boosterMap.Values.FirstOrDefault(booster => booster.button.name == buttonName)?.name;

    public virtual BoosterButton? getBoosterButton(string boosterName) => boosterMap.GetValueOrDefault(boosterName)?.button;

    public virtual Rectangle getButtonRect(string boosterName) =>
        getBoosterButton(boosterName) is { } button ? button.getBounds(button.parent) : new Rectangle(0, 0, 1, 1);

    public virtual void setBoosterVisible(string boosterName, bool visible)
    {
        if (boosterMap.GetValueOrDefault(boosterName) is { exists: true } booster) booster.button.setVisible(visible);
    }

    public virtual void setBoosterLocked(string boosterName, bool locked)
    {
        if (boosterMap.GetValueOrDefault(boosterName) is { exists: true } booster) booster.button.setLocked(locked);
    }

    public virtual void setBoosterSelected(string boosterName, bool cancel)
    {
        // A level that is left puts its booster away when the panel has gone.
        if (_destroyed) return;

        foreach (var booster in present) booster.button.setSelected(cancel && booster.name == boosterName);
    }

    public virtual void setLockedBoosters(List<string> lockedBoosters, string? nextUnlock)
    {
        _unlockedBoosters.Clear();
        _unlockedBoosters.AddRange(boosterMap.Keys.Except(lockedBoosters));
        foreach (var name in boosterMap.Keys) setBoosterVisible(name, name == nextUnlock || _unlockedBoosters.Contains(name));
        // A button that is locked or opened moves back to its place.
        centre();
        foreach (var name in boosterMap.Keys) setBoosterLocked(name, name == nextUnlock);
    }

    public override void onTemplateChanged() => centre();

    /// <summary>Boosters that are yet to come leave no gap beside the others.</summary>
    void centre()
    {
        var (left, right) = (float.MaxValue, float.MinValue);
        foreach (var booster in boosterMap.Values)
        {
            if (booster.button.visible) (left, right) = (Math.Min(left, booster.button.x), Math.Max(right, booster.button.x));
        }
        foreach (var booster in boosterMap.Values) booster.button.setPosition(booster.button.x - (left + right) / 2, booster.button.y);
    }

    // A hint

    public virtual void animateBooster()
    {
        var owned = _unlockedBoosters.FindAll(name => _repository.user.boosters.getCount(name) > 0);
        if (owned.Count > 0 && getBoosterButton(owned[Random.Shared.Next(owned.Count)]) is { } button) playBooster(button);
    }

    public virtual void playBooster(BoosterButton button)
    {
        button.rotation = 0;
        _currentBoosterAnimating = button;
        turn(AMPLITUDE_BOOSTER_ANIMATE, TIME_BOOSTER_ANIMATE / 2, onComplete);
    }

    public virtual void onComplete() => turn(-AMPLITUDE_BOOSTER_ANIMATE, TIME_BOOSTER_ANIMATE, onCompleteSecond);

    public virtual void onCompleteSecond() => turn(0, TIME_BOOSTER_ANIMATE / 2, null);

    void turn(float angle, float seconds, Action? then)
    {
        var tween = new TweenLiteVars().prop("rotation", angle);
        if (then != null) tween.onComplete(then);
        TweenLite.to(_currentBoosterAnimating!, seconds, tween);
    }
}
