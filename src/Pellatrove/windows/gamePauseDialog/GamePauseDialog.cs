using com.morvane.pellatrove.analytics;
using com.morvane.pellatrove.analytics.commands;
using dorrel.console;
using injection;
using pellatrove.domain;
using pellatrove.game.events;
using pellatrove.game.fuuu;
using pellatrove.locale;
using pellatrove.misc;
using pellatrove.net;
using pellatrove.net.methods;
using pellatrove.sound;
using pellatrove.state;
using pellatrove.ui.constructor.elements;
using pellatrove.windows.@base;
using pellatrove.windows.dialogManager.dialogWindowParams;
using quorlin.events;
using quorlin.text;
using IEventDispatcher = vantex.events.IEventDispatcher;

namespace pellatrove.windows.gamePauseDialog;

/// <summary>Lets the player go on with a level, or give it up.</summary>
public class GamePauseDialog : DialogWindowQuorlin
{
    public const string TRANSLATION_DOMAIN = "pauseDialog";
    public const string TEMPLATE_NAME_UNIVERSAL = "PopupGamePause.json";

    [Injected] protected SoundManager _soundManager;
    [Injected] protected IEventDispatcher _ed;

    [Element("PopupCanvas.ButtonExit")] protected UIButton _buttonExit;
    [Element("PopupCanvas.ButtonContinue")] protected UIButton _buttonContinue;
    [Element("PopupCanvas.tfText")] protected TextField _tfText;

    protected LevelState? _state;

    /// <summary>The level goes on when the dialog is gone.</summary>
    protected bool _needResume;

    protected int _level;
    protected FuuuChecker _fuuuChecker;
    protected bool _lockExitBtn;

    public GamePauseDialog() => useLayout(TEMPLATE_NAME_UNIVERSAL);

    public override void initialize()
    {
        _dialogManager!.setWaitScreenVisible(false);
        _tfTitle.text = text("txtTitle");
        _tfText.text = text("txtLabel");
        _buttonContinue.label = text("btnOk");
        _buttonExit.label = text("btnQuit");

        var level = (GamePauseWindowParams)_params!;
        (_state, _fuuuChecker, _needResume) = (level.state, level.fuuuChecker, true);
        _level = _state.getLevel();
        Analytics.trackDesign(CategoryInterface.PAUSE_APPEARED, 1, Analytics.areaLevel(_level));
        _buttonExit.addEventListener(Event.TRIGGERED, onExitClick);
        _buttonContinue.addEventListener(Event.TRIGGERED, onContinueClick);
    }

    public virtual void onContinueClick(Event @event)
    {
        _lockExitBtn = false;
        CategoryInterface.buttonClickDialog("btnOk", Analytics.areaLevel(_level));
        close();
    }

    public virtual void onExitClick(Event @event)
    {
        if (_lockExitBtn) return;

        // Whoever has won can't lose the level any more: what he has won comes at once.
        if (_state?.isWon == true)
        {
            close();
            return;
        }
        _lockExitBtn = true;
        _ed.dispatchEvent(new AnalyticsEvent(AnalyticsEvent.CLOSE_LEVEL, _fuuuChecker.isFuuu()));
        _soundManager.playJingle(Sounds.LOSE_JINGLE);
        delayClose();
    }

    /// <summary>Asks the server, which takes a life.</summary>
    public virtual void delayClose()
    {
        _dialogManager!.setWaitScreenVisible(true, withLoader: true);
        _needResume = false;
        ApiConnector.getInstance().call(Methods.makeLevelClose(_level), levelCloseCallback);
        _repository.dispatchEvent(new QuestEvent(QuestEvent.SAVE_PROGRESSES));
    }

    public virtual void levelCloseCallback(ValueMap data)
    {
        _dialogManager!.setWaitScreenVisible(false);
        if (data.ContainsKey("error"))
        {
            // The player may try again, or go on.
            Cc.errorch("GamePauseDialog", "end level data error pause");
            (_lockExitBtn, _needResume) = (false, true);
            return;
        }
        _repository.user.updateData(data.response());

        // First, because the map may be built within the request: it would wait for the news of a win before this level.
        var result = _repository.levelResult;
        result.result = LevelResultDO.QUIT_RESULT;
        result.endedLevel = result.openedLevel = null;
        _state?.finishState();
        close();
    }

    public override void dispose()
    {
        base.dispose();
        if (_needResume) _state?.resume();
        _state = null;
    }

    static string text(string id) => T.domainText(TRANSLATION_DOMAIN, id);
}
