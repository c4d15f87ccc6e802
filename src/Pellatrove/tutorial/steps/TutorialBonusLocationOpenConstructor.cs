using pellatrove.domain;
using pellatrove.domain.tutorial;
using pellatrove.state;
using pellatrove.ui.menu;
using pellatrove.windows.dialogManager;
using pellatrove.windows.dialogManager.dialogWindowParams;
using quorlin.display;
using quorlin.events;
using Delayed = pellatrove.game.Delayed;
using DisplayEvent = quorlin.events.Event;
using Event = vantex.events.Event;

namespace pellatrove.tutorial.steps;

/// <summary>Shows the way into a bonus location after the dialog that has announced it. Any touch leads on.</summary>
public class TutorialBonusLocationOpenConstructor(TutorialData tutorialData) : TutorialMapDialogConstructor(tutorialData)
{
    static readonly string[] DIALOGS = [DialogList.BONUS_LOC_OPEN_DIALOG];

    const float BEFORE_LESSON = 0.2f;

    /// <summary>The dialog that has announced it, until all dialogs are closed.</summary>
    protected DialogQueueNode? _queueNode;

    static Stage stage => Repository.getInstance().stage!;

    protected override (string type, Action<Event> listener)[] beginnings =>
        [(DialogEvent.OPEN_DIALOG, openDialogHandler), (DialogEvent.CLOSE_DIALOG, closeDialogHandler)];

    protected override (string type, Action<Event> listener)[] answers => [(DialogEvent.CREATE_DIALOG, createDialogHandler)];

    protected override IReadOnlyList<string> getDialogs() => DIALOGS;

    public override DisplayObject? getDialogTarget(TutorialActionsData data) =>
        (_tutorialManager.stateManager.currentState?.ui as MapMenuQuorlin)?.getBonusLockButton();

    protected override void openDialogHandler(Event @event)
    {
        var dialog = ((DialogEvent)@event).queueNode;
        if (!checkAvailable(dialog) || dialog.windowParam is not BonusLocationOpenDialogParams { locationsData: var place }) return;
        if (place.location != tutorialData.step) return;

        _queueNode = dialog;
        _dialogManager.lockAddDialogs();
    }

    protected override void closeDialogHandler(Event @event)
    {
        if (_queueNode == null || _dialogManager.currentWindow() != null) return;

        if (_tutorialManager.stateManager.currentState is MapState) handlerStartTutorial(_queueNode);
        else _dialogManager.unlockAddDialogs();
        _queueNode = null;
    }

    protected override void handlerStartTutorial(DialogQueueNode dialog)
    {
        prepare();
        _dialogManager.lockAddDialogs();
        removeDialogs();
        stage.addEventListener(TouchEvent.TOUCH, stageTouchHandler);
        Delayed.call0(BEFORE_LESSON, startTutorial);
    }

    public override void clean()
    {
        _queueNode = null;
        stage.removeEventListener(TouchEvent.TOUCH, stageTouchHandler);
        base.clean();
    }

    void createDialogHandler(Event @event)
    {
        if (((DialogEvent)@event).queueNode.windowName == ILeaderboardMenu.DIALOG) next();
    }

    void stageTouchHandler(DisplayEvent @event)
    {
        if (active && ((TouchEvent)@event).getTouch(stage, TouchPhase.ENDED) != null) next();
    }
}
