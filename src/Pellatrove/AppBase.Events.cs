using dorrel.console;
using injection;
using pellatrove.domain;
using pellatrove.locale;
using pellatrove.misc;
using pellatrove.preloader;
using pellatrove.tutorial.steps;
using pellatrove.windows.dialogManager;
using pellatrove.windows.dialogManager.dialogWindowParams;
using Platform;
using quorlin;
using quorlin.events;
using vantex.display;
using DisplayEvent = quorlin.events.Event;
using Event = vantex.events.Event;
using IEventDispatcher = vantex.events.IEventDispatcher;

namespace pellatrove;

// What happens to the running application: another player, errors, a restart.
public abstract partial class AppBase
{
    const uint ESCAPE = 27;

    /// <summary>Begins everything anew.</summary>
    public virtual void restart()
    {
        NativeAppHelper.attempt(Repository.getInstance().saveProgress);
        if (ApplicationConfig.getInstance().isMobile)
        {
            TutorialMapDialogConstructor.tutorialStarted = false;
            NativeAppHelper.attempt(static () => Quorlin.current?.dispose());
            NativeAppHelper.attempt(_injector.TearDown);
        }
        NativeAppHelper.restartGame();
    }

    /// <summary>The player has changed to another account.</summary>
    public virtual void reloadUser()
    {
        Cc.log("AppBase.reloadUser()");
        _dialogManager!.setWaitScreenVisible(true, withLoader: true);
        var scenario = _injector.Get<GameInitScenario>();
        scenario.addEventListener(Event.COMPLETE, onReloaded);
        scenario.reload();
    }

    public virtual void onReloaded(Event @event)
    {
        Cc.log("AppBase.onReloaded()");
        ((IEventDispatcher)@event.target!).removeEventListener(Event.COMPLETE, onReloaded);
        _dialogManager!.setWaitScreenVisible(false);
        _dialogManager.showEnabled = true;
        startState();
    }

    /// <summary>The player has put the game aside before he saw a screen.</summary>
    public virtual void onAppExit(Event @event) => sendLog("close");

    /// <param name="eventName">Why the log is sent.</param>
    public virtual void sendLog(string eventName) => JSCallbackManagerNative.sendLog(eventName);

    public virtual void checkQuorlin() => Quorlin.current!.addEventListener(DisplayEvent.FATAL_ERROR, quorlinErrorHandler);

    public virtual void quorlinErrorHandler(DisplayEvent @event) =>
        Repository.getInstance().errorGame(@event.data, "Quorlin Error");

    public virtual void onScreenSize(Event @event)
    {
        Host.FullScreen = @event.type != StageDisplayState.NORMAL.ToString();
        if (NativePreloader.flashStage is { } stage)
            stage.displayState = System.Array.Find(DISPLAY_STATES, state => state.ToString() == @event.type);
    }

    /// <summary>Administrators close dialogs that have no button for it.</summary>
    public virtual void onKeyUp(DisplayEvent @event)
    {
        if (((KeyboardEvent)@event).keyCode != ESCAPE || _dialogManager?.currentWindow() is not { } dialog) return;

        Cc.log("Close window => ", dialog.getName());
        dialog.close();
    }

    /// <param name="description">What could not be written.</param>
    public virtual void onFullDiskErrorHandler(string description)
    {
        Cc.errorch("onFullDiskErrorHandler : ", description, _dialogManager);
        // It is mostly noticed just when the player goes on to another screen, and what waits then for its turn is forgotten.
        _dialogManager?.forceCreateWindow(DialogList.ERROR, new ErrorDialogWindowParams(
            onFullDiskErrorAlertClosed, T.text("disk_full_error_title"), T.text("disk_full_error_message"), null, null));
    }

    public virtual void onFullDiskErrorAlertClosed() => NativeAppHelper.shutdownApplication();
}
