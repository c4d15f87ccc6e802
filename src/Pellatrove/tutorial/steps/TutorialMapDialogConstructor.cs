using injection;
using pellatrove.domain.tutorial;
using pellatrove.graphics;
using pellatrove.state;
using pellatrove.tutorial.actionUtils;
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
public abstract class TutorialMapDialogConstructor(TutorialData tutorialData) : TutorialMapConstructor(tutorialData)
{
    /// <summary>One is being given.</summary>
    public static bool tutorialStarted;

    [Injected] protected DialogManager _dialogManager;

    /// <summary>The dialog to which the lesson belongs, while it is given.</summary>
    protected IDialogWindow? _window;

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

    public override TutorialActionItem? getAction(TutorialActionsData data)
    {
        List<TutorialActionUtil>? utils = data.actionType switch
        {
            TutorialActionsData.ACTION_START_BOOSTER => [new StartBoosterSelectUtill(), new MapDialogUtil()],
            TutorialActionsData.ACTION_START_BOOSTER_REMINDER => [new StartBoosterAnimateUtil(), new MapDialogUtil()],
            TutorialActionsData.ACTION_START_BOOSTER_BUY => [new BuyBoosterUtil()],
            TutorialActionsData.ACTION_BONUS_LOCATION_OPEN => [new MapDialogUtil(), new BonusLocationSelectUtill()],
            TutorialActionsData.ACTION_COOKBOOK => [new MapDialogUtil(), new CookbookSelectUtill()],
            TutorialActionsData.ACTION_LEADERBOARD_START => [new LeaderboardStartMapDialogUtil()],
            TutorialActionsData.ACTION_LEADERBOARD_REWARD => [new LeaderboardRewardMapDialogUtil()],
            TutorialActionsData.ACTION_LEADERBOARD_INFO => [new LeaderboardInfoMapDialogUtil()],
            _ => null,
        };
        return utils == null ? null : itemFactory(data, utils);
    }

    protected virtual TutorialActionItem itemFactory(TutorialActionsData data, List<TutorialActionUtil> utils) =>
        new(data, [.. utils, new SkipSettingsUtill(), new MapAnalyticsSendStartStepUtil()]);

    public override void subscribe()
    {
        foreach (var (type, listener) in beginnings) _ed.addEventListener(type, listener);
    }

    public override void prepare()
    {
        base.prepare();
        _tutorialView.updateTutorialParent(top: true);
        tutorialStarted = true;
        addHandlers();
    }

    protected virtual void addHandlers()
    {
        foreach (var (type, listener) in answers.Append(leaving)) _ed.addEventListener(type, listener);
    }

    protected virtual void removeHandlers()
    {
        foreach (var (type, listener) in beginnings.Concat(answers).Append(leaving)) _ed.removeEventListener(type, listener);
    }

    public virtual void startTutorial() => next();

    public override void clean()
    {
        Delayed.killCallsTo(startTutorial);
        Delayed.killCallsTo(next);
        removeHandlers();
        if (!tutorialStarted) return;

        base.clean();
        _tutorialView.hideArrow();
        _tutorialView.updateTutorialParent(top: false);
        freeDialog();
        _window = null;
        _dialogManager.unlockAddDialogs();
        tutorialStarted = false;
    }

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
