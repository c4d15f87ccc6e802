using injection;
using pellatrove.social;
using pellatrove.state;
using pellatrove.tutorial.steps;
using pellatrove.windows.dialogManager;
using pellatrove.windows.dialogManager.dialogWindowParams;
using quorlin;
using quorlin.events;

namespace pellatrove.domain;

/// <summary>Knows whether the player is still there: the voices of the board keep silent for an empty chair.</summary>
public class DowntimeController : IAnimatable
{
    /// <summary>Seconds without a touch after which nobody seems to play.</summary>
    public const int TIME_GAME = 15;

    /// <summary>Seconds after which <see cref="timerMapHandler"/> would be due. This game leaves its players alone.</summary>
    public const int TIME_MAP = 180;

    public static DowntimeController? instance;

    [Injected] protected DialogManager _dialogManager;

    protected StateManager _stateManager;
    protected float _timeGame;
    protected float _timeMap;
    protected bool _gameActive = true;
    protected bool _dialogsShowed;

    public DowntimeController() => instance = this;

    public virtual void initialise(StateManager stateManager)
    {
        _stateManager = stateManager;
        Repository.getInstance().stage?.addEventListener(TouchEvent.TOUCH, activityHandler);
        Quorlin.current?.juggler.add(this);
    }

    /// <summary>Only time on a screen that can be used counts.</summary>
    public virtual void advanceTime(float time)
    {
        if (_stateManager.currentState is not { active: true }) return;
        _timeMap += time;
        _timeGame += time;
        if (_timeGame >= TIME_GAME) timerGameHandler();
    }

    /// <summary>Shows whoever does nothing on the map another game, or friends to invite.</summary>
    public virtual void timerMapHandler()
    {
        if (!available()) return;
        if (Repository.getInstance().user.canOpenChangeWindow())
            open(DialogList.GAME_CHANGE_DIALOG, new GameChangeWindowParams(null, closeDialogCallback));
        else if (SocialApi.getInstance().haveFriends)
            open(DialogList.FRIENDS_INVITE_DIALOG, new FriendsInviteWindowParams(closeDialogCallback));

        void open(string dialog, DialogWindowParams @params)
        {
            _dialogsShowed = true;
            _dialogManager.createWindow(dialog, @params, top: true);
        }
    }

    public virtual void timerGameHandler()
    {
        _timeGame = 0;
        _gameActive = false;
    }

    public virtual void closeDialogCallback()
    {
        _dialogsShowed = false;
        _timeMap = 0;
    }

    public virtual void activityHandler(Event @event)
    {
        _timeMap = _timeGame = 0;
        _gameActive = true;
    }

    /// <summary>The player is on the map and has nothing else to look at.</summary>
    public virtual bool available() => !_dialogsShowed && !TutorialMapDialogConstructor.tutorialStarted
        && _dialogManager.currentWindow() == null && _stateManager.currentState?.stateName == GameState.MAP_STATE;

    public virtual bool isGameActive() => _gameActive;
}
