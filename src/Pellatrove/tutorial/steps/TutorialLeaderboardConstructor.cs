using pellatrove.domain;
using pellatrove.domain.tutorial;
using pellatrove.net;
using pellatrove.windows.dialogManager;
using vantex.events;

namespace pellatrove.tutorial.steps;

/// <summary>Leads the player to the leaderboard after he has first won the level that the script names.</summary>
public class TutorialLeaderboardConstructor(TutorialData tutorialData) : TutorialMapDialogConstructor(tutorialData)
{
    protected override (string type, Action<Event> listener)[] beginnings =>
        [(TutorialEvent.MAP_TRIGER_SCRIPT, mapTrigerScriptHandler), (TutorialEvent.MAP_STATE_STOP, mapStateStopHandler)];

    /// <summary>Its helpers know themselves when the player goes on.</summary>
    protected override (string type, Action<Event> listener)[] answers => [];

    /// <summary>While dialogs are open, it waits for the last to close.</summary>
    void mapTrigerScriptHandler(Event @event)
    {
        _ed.addEventListener(DialogEvent.CLOSE_DIALOG, closeDialogHandler);
        startLeaderboardTutorial(((TutorialEvent)@event).data is { immidiately: true });
    }

    protected override void closeDialogHandler(Event @event) => startLeaderboardTutorial(false);

    protected override void handlerStartTutorial(DialogQueueNode dialog) { }

    void mapStateStopHandler(Event @event) => _ed.removeEventListener(DialogEvent.CLOSE_DIALOG, closeDialogHandler);

    void startLeaderboardTutorial(bool immediately)
    {
        var isDue = immediately || Repository.getInstance().levelResult.lastEndedLevel is { completedFirstTime: true } ended
            && ended.level == tutorialData.level && _tutorialManager.stateManager.currentState?.ui != null;
        if (tutorialStarted || !isDue || _dialogManager.currentWindow() != null || !ApiConnector.getInstance().online) return;

        prepare();
        startTutorial();
        if (active) removeDialogs();
    }

    public override void clean()
    {
        _ed.removeEventListener(DialogEvent.CLOSE_DIALOG, closeDialogHandler);
        base.clean();
    }
}
