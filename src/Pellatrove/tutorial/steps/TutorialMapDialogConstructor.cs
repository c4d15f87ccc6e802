using System;
using System.Collections.Generic;
using System.Linq;
using com.morvane.pellatrove.analytics;
using injection;
using pellatrove.domain.tutorial;
using pellatrove.graphics;
using pellatrove.state;
using pellatrove.tutorial.actionUtils.mapActions;
using pellatrove.windows.@base;
using pellatrove.windows.dialogManager;
using quorlin.display;
using vantex.events;
using Delayed = pellatrove.game.Delayed;

namespace pellatrove.tutorial.steps;

/// <summary>
/// A lesson on the map, which a dialog begins. Only one is given at a time, and meanwhile no level can be chosen. It leaves out
/// what the map doesn't have.
/// </summary>
public abstract class TutorialMapDialogConstructor(TutorialData tutorialData) : TutorialActionStepBase(tutorialData)
{
    /// <summary>One is being given.</summary>
    public static bool tutorialStarted;

    [Injected] protected IInjector _injector;
    [Injected] protected DialogManager _dialogManager;

    /// <summary>The dialog to which the lesson belongs, while it is given.</summary>
    protected IDialogWindow? _window;

    protected override IInjector injector => _injector;

    /// <summary>What begins the lesson.</summary>
    protected virtual (string type, Action<Event> listener)[] beginnings => [(DialogEvent.OPEN_DIALOG, openDialogHandler)];

    /// <summary>What leads on while it is given.</summary>
    protected virtual (string type, Action<Event> listener)[] answers =>
        [(GameEvent.START_BOOSTER_SELECTED, startBoosterSelectedHandler), (DialogEvent.CLOSE_DIALOG, closeDialogHandler)];

    /// <summary>Nobody waits for a player who has left the map.</summary>
    (string type, Action<Event> listener) leaving => (TutorialEvent.MAP_STATE_STOP, mapLeftHandler);

    /// <summary>The dialogs over which the lesson can be given.</summary>
    protected virtual IReadOnlyList<string> getDialogs() => [];

    /// <returns>What is spoken of; none for the whole screen.</returns>
    public virtual DisplayObject? getDialogTarget(TutorialActionsData data) => null;

    public override TutorialActionItem? getAction(TutorialActionsData data) => data.actionType switch
    {
        TutorialActionsData.ACTION_START_BOOSTER => new(data, new StartBoosterSelectUtill(), new MapDialogUtil()),
        TutorialActionsData.ACTION_START_BOOSTER_REMINDER => new(data, new StartBoosterAnimateUtil(), new MapDialogUtil()),
        TutorialActionsData.ACTION_START_BOOSTER_BUY => new(data, new BuyBoosterUtil()),
        TutorialActionsData.ACTION_BONUS_LOCATION_OPEN => new(data, new MapDialogUtil(), new BonusLocationSelectUtill()),
        TutorialActionsData.ACTION_COOKBOOK => new(data, new MapDialogUtil(), new CookbookSelectUtill()),
        TutorialActionsData.ACTION_LEADERBOARD_START => new(data, new LeaderboardStartMapDialogUtil()),
        TutorialActionsData.ACTION_LEADERBOARD_REWARD => new(data, new LeaderboardRewardMapDialogUtil()),
        TutorialActionsData.ACTION_LEADERBOARD_INFO => new(data, new LeaderboardInfoMapDialogUtil()),
        _ => null,
    };

    public override void subscribe()
    {
        foreach (var (type, listener) in beginnings) _ed.addEventListener(type, listener);
    }

    public override void prepare()
    {
        base.prepare();
        if (tutorialData.stepData.skip) _tutorialView.showSkip(skipTutorial);
        _tutorialView.isTutorial = true;
        _tutorialView.updateTutorialParent(top: true);
        tutorialStarted = true;
        foreach (var (type, listener) in answers.Append(leaving)) _ed.addEventListener(type, listener);
        report(0, "LevelStart");
    }

    public virtual void startTutorial() => next();

    public override bool execute()
    {
        if (!base.execute()) return false;

        if (_action!.data.skipSettings is { } settings) _tutorialView.setSkipSettings(settings);
        return true;
    }

    public override void next()
    {
        if (!execute()) clean();
    }

    /// <summary>The player has read it, or has done it in a dialog.</summary>
    public virtual void dialogClosed() => next();

    public override void clean()
    {
        Delayed.killCallsTo(startTutorial);
        Delayed.killCallsTo(next);
        foreach (var (type, listener) in beginnings.Concat(answers).Append(leaving)) _ed.removeEventListener(type, listener);
        if (!tutorialStarted) return;

        _tutorialView.hideSkip();
        _tutorialView.isTutorial = false;
        base.clean();
        _tutorialView.hideArrow();
        _tutorialView.updateTutorialParent(top: false);
        freeDialog();
        _window = null;
        _dialogManager.unlockAddDialogs();
        tutorialStarted = false;
    }

    protected override void report(int step, string description) =>
        CategoryTutorial.sendMapEvent(tutorialData.stepData.tutorialType!, step, description);

    // Dialogs

    /// <summary>The player can touch the lesson's dialog again.</summary>
    public void freeDialog()
    {
        if (_window is DisplayObject dialog) dialog.touchable = true;
    }

    /// <summary>Another lesson may be given just now.</summary>
    protected bool checkAvailable(DialogQueueNode dialog) => !tutorialStarted && checkWindow(dialog);

    protected bool checkWindow(DialogQueueNode dialog) => getDialogs().Contains(dialog.windowName);

    protected IDialogWindow? getWindow() => getDialogs().Select(_dialogManager.getWindow).FirstOrDefault(static window => window != null);

    /// <summary>Neither a dialog nor the one before the next level comes in between.</summary>
    protected void removeDialogs()
    {
        _dialogManager.closeAll();
        (_tutorialManager.stateManager.currentState as MapState)?.removeStartDialogDelay();
    }

    protected virtual void openDialogHandler(Event @event) => handlerStartTutorial(((DialogEvent)@event).queueNode);

    protected virtual void closeDialogHandler(Event @event)
    {
        if (checkWindow(((DialogEvent)@event).queueNode)) next();
    }

    /// <summary>Begins the lesson if it is time.</summary>
    protected abstract void handlerStartTutorial(DialogQueueNode dialog);

    void startBoosterSelectedHandler(Event @event) => next();

    void mapLeftHandler(Event @event) => clean();
}
