/*
 * Sends milestones of the start to Amplitude, each with the time since startup. Callers pass an
 * event name, such as one of the constants, to sendEvent, which asks the application config
 * whether a level is started straight from the preloader and otherwise sends nothing. No state is
 * kept here, so neither the order of the steps nor a repeated step is checked.
 */
using pellatrove;
using pellatrove.misc;
using pellatrove.preloader;

namespace com.morvane.pellatrove.analytics;

/// <summary>Reports how far a start of the game has come, when the preloader opens a level by itself.</summary>
public static class CategoryInitialization
{
    /// <summary>
    /// The constants go out unchanged as event names, so a new value here shows up in the reports
    /// as a different event.
    /// </summary>
    public const string FLASH_INIT = "FlashInit";
    public const string PRELOADER_INIT = "PreloaderInit";
    public const string PRELOADER_CREATE_MAIN_CLASS = "PreloaderCreateMainClass";
    public const string PRELOADER_INIT_API = "PreloaderInitApi";
    public const string PRELOADER_INIT_API_SERVER = "PreloaderInitApiServer";
    public const string PRELOADER_INIT_QUORLIN = "PreloaderInitQuorlin";
    public const string PRELOADER_INIT_QUORLIN_ERROR = "PreloaderInitQuorlinError";
    public const string PRELOADER_START_STATE = "PreloaderStartState";
    public const string PRELOADER_TASK_LOAD_SCENARIO = "PreloaderTaskLoadScenario";
    public const string PRELOADER_TASK_LOAD_LANGUAGE = "PreloaderTaskLoadLanguage";
    public const string PRELOADER_TASK_LOAD_ADD_DATA = "PreloaderTaskLoadAddData";
    public const string PRELOADER_TASK_LOAD_SERV_DATA = "PreloaderTaskLoadServData";
    public const string PRELOADER_TASK_SHOW_COMIX = "PreloaderTaskShowComix";
    public const string PRELOADER_TASK_LOAD_STATIC_DATA = "PreloaderTaskLoadStaticData";
    public const string PRELOADER_TASK_LOAD_FIELD_CORE = "PreloaderTaskLoadFieldCore";
    public const string PRELOADER_TASK_LOAD_STONE_ASSETS = "PreloaderTaskLoadStoneAssets";
    public const string PRELOADER_TASK_WARM_UP_EFFECT_POOL = "PreloaderTaskWarmUpEffectPool";
    public const string PRELOADER_TASK_WARM_UP_STONES_POOL = "PreloaderTaskWarmUpStonesPool";
    public const string PRELOADER_STARTED_STATE = "PreloaderStartedState";
    public const string PRELOADER_STACK = "PreloaderStack";
    public const string PRELOADER_STACK_STATE = "PreloaderStackState";

    public static void sendEvent(string @event)
    {
        // Without the autostart setting the call ends silently, before the preloader is asked for
        // anything.
        if (!ApplicationConfig.getInstance().autostartLevelFromPreloader) return;
        // The time is read at the moment of the call, so report a step when it happens. With no
        // preloader instance the event is still sent, with a time of 0.
        Trackers.AMPLITUDE.trackAmplitude(@event, new ValueMap { ["timeFromStartup"] = BasePreloader.getInstance()?.timeFromStartup ?? 0 });
    }
}
