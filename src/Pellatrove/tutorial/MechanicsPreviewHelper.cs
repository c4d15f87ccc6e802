using injection;
using pellatrove.domain;
using pellatrove.game.controllers;
using pellatrove.graphics;
using pellatrove.windows.dialogManager;
using pellatrove.windows.dialogManager.dialogWindowParams;
using vantex.events;

namespace pellatrove.tutorial;

/// <summary>Shows the player a rule that is new in a level, in games that have a dialog for it.</summary>
public class MechanicsPreviewHelper
{
    [Injected] protected IEventDispatcher _ed;
    [Injected] protected CameraController _cameraController;

    // A level that nobody sees has neither.
    [Injected(Optional = true)] protected DataSources? _dataSources;
    [Injected(Optional = true)] protected DialogManager? _dialogManager;

    public virtual void initialize()
    {
        if (_dataSources != null && _dialogManager != null) _ed.addEventListener(GameEvent.MOVE_END, moveEnd);
    }

    [BeforeTeardown]
    public virtual void destroy() => _ed.removeEventListener(GameEvent.MOVE_END, moveEnd);

    /// <summary>Without the dialog, nobody would set the board free again.</summary>
    public virtual void moveEnd(Event @event)
    {
        var (camera, moves) = (_cameraController.getCurrentCameraIndex(), _cameraController.getMovesCountSinceCurrentCameraWasSet());
        var mechanic = _dataSources!.mechanicsPreview.getPreviewMechanicId(camera, moves);
        if (mechanic == StartingHelpObject.NONE.id || !_dialogManager!.hasWindow(DialogList.GAME_STARTING_HELP)) return;

        _dataSources.mechanicsPreview.setMechanicAsWatched(camera, moves);
        _ed.dispatchEvent(new GameEvent(GameEvent.DEACTIVATE_INTERACTION));
        _dialogManager.createWindow(DialogList.GAME_STARTING_HELP, new StartingHelpDialogParams(
            Repository.getInstance().currentLevel, mechanic, previewMechanicsDialogClosedHandler));
    }

    public virtual void previewMechanicsDialogClosedHandler() => _ed.dispatchEvent(new GameEvent(GameEvent.ACTIVATE_INTERACTION));
}
