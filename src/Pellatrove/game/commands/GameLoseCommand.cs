using com.morvane.pellatrove.analytics.commands;
using dorrel.console;
using injection;
using pellatrove.domain;
using pellatrove.game.controllers;
using pellatrove.game.events;
using pellatrove.game.fuuu;
using pellatrove.game.hero;
using pellatrove.misc;
using pellatrove.net;
using pellatrove.net.methods;
using pellatrove.sound;
using pellatrove.state;
using pellatrove.windows.dialogManager;
using pellatrove.windows.dialogManager.dialogWindowParams;
using vantex.events;

namespace pellatrove.game.commands;

/// <summary>Ends a level that is lost for good: tells the server, and then the player.</summary>
public class GameLoseCommand : ICommand
{
    const string CHANNEL = "GameLoseCommand";

    [Injected] protected IEventDispatcher _ed;
    [Injected] protected DialogManager _dialogManager;
    [Injected] protected StateManager _stateManager;
    [Injected] protected StartBoostersController _startBoosters;
    [Injected] protected SoundManager _soundManager;

    protected LevelState _state;
    protected FuuuChecker _fuuuChecker;

    public virtual void execute()
    {
        _state = (LevelState)_stateManager.currentState!;
        _fuuuChecker = _state.injector!.Get<FuuuChecker>();
        _ed.dispatchEvent(new AnalyticsEvent(AnalyticsEvent.FAIL_LEVEL, _fuuuChecker.isFuuu()));
        _ed.dispatchEvent(new HeroEvent(HeroEvent.PLAY, HeroState.PLAYER_LOSE));
        _dialogManager.setWaitScreenVisible(true, withLoader: true);

        var report = Methods.makeLevelEnd(
            _state.getLevel(), scores: 0, star: 0, completed: false, ApplicationConfig.getInstance().testAB);
        ApiConnector.getInstance().call(report, onLevelEndedLose);
        _soundManager.playJingle(Sounds.LOSE_JINGLE);
    }

    /// <summary>The player goes on also when the server can't be reached.</summary>
    public virtual void onLevelEndedLose(ValueMap data)
    {
        Cc.logch(CHANNEL, "onLevelEndedLose");
        if (data.response() is { } response) takeOver(response);
        else Cc.errorch(CHANNEL, "end level data error");
        _dialogManager.setWaitScreenVisible(false);
        showLooseDialog();
    }

    static void takeOver(ValueMap response)
    {
        // An account may have got another profile meanwhile.
        var user = Repository.getInstance().user;
        user.updateData(response);
        var result = Repository.getInstance().levelResult;
        result.endedLevel = user.updateLevel(response["ended"] as ValueMap);
        result.result = LevelResultDO.LOSE_RESULT;
        result.openedLevel = null;
    }

    public virtual void showLooseDialog() => _dialogManager.createWindow(_state.getLifeLoseDialogName(), createParams());

    protected LevelLoseWindowParams createParams() =>
        new(_state, sendEndLevel: false, _fuuuChecker, _startBoosters.boostersData);
}
