using com.morvane.pellatrove.analytics;
using dorrel.console;
using injection;
using pellatrove.domain;
using pellatrove.game;
using pellatrove.game.replay;
using pellatrove.game.states;
using pellatrove.game.stoneGenerators;
using pellatrove.graphics;
using pellatrove.sound;
using pellatrove.ui.field.interfaces;
using pellatrove.windows.dialogManager;
using pellatrove.windows.dialogManager.dialogWindowParams;
using vantex.events;
using IEventDispatcher = vantex.events.IEventDispatcher;

namespace pellatrove.booster;

/// <summary>The boosters of a level. One at a time is in use: first the player aims, then it is paid for, then it acts.</summary>
public partial class BoosterController
{
    public static readonly List<string> BOOSTERS_LIST =
    [
        "wand", "move", "paw", "bonusMoves", "bonusAskedMoves", "lollipop", "makeSuper", "makeIceCream", "explodeSquare",
    ];

    /// <summary>Those that are used on the board.</summary>
    public static readonly List<string> BOOSTERS_FIELD_LIST = ["wand", "move", "paw", "lollipop"];

    public static readonly List<string> BOOSTERS_MOVES_LIST = ["bonusMoves", "bonusAskedMoves", "bonus_moves_wand"];

    /// <summary>Those that are chosen before a level.</summary>
    public static readonly List<string> START_BOOSTERS_LIST = ["makeSuper", "makeIceCream", "explodeSquare"];

    const string CHANNEL = "BoosterController";

    [Injected] protected IEventDispatcher ed;
    [Injected] protected IInjector injector;
    [Injected] protected GameField field;
    [Injected] protected GeneratorContainer generator;
    [Injected] protected DataSources dataSources;
    [Injected] protected AmplitudeLevelStatistic amplitude;

    // Levels without a picture have none of these.
    [Injected(Optional = true)] protected FieldWrapper? fieldWrapper;
    [Injected(Optional = true)] protected DialogManager? dialogManager;
    [Injected(Optional = true)] protected SoundManager? soundManager;

    protected readonly Repository _repository = Repository.getInstance();
    protected readonly Dictionary<string, IBoosterHandler> _handlers = [];
    protected string? _currentBooster;

    /// <summary>The player has chosen.</summary>
    protected bool _isApply;

    protected bool _activateIteartion = true;

    /// <summary>The moves of the level, which some boosters change.</summary>
    [Injected] public LevelCounter counter { get; protected set; }

    /// <summary>The buttons of the level.</summary>
    public virtual IBoostersPanel? boostersUI { get; set; }

    /// <summary>While there is one, all boosters are free: in lessons, and in levels that are played back.</summary>
    public virtual string? testBooster { get; set; }

    /// <summary>The one in use.</summary>
    public virtual IBoosterHandler? handler { get; protected set; }

    /// <summary>Whether a booster brings more moves.</summary>
    public static bool isBonusMoves(string? name) => name != null && BOOSTERS_MOVES_LIST.Contains(name);

    [AfterInjection]
    public virtual void initialise()
    {
        initBoosters();
        ed.addEventListener(DialogEvent.OPEN_DIALOG, openDialogHandler);
        ed.addEventListener(DialogEvent.CLOSE_DIALOG, closeDialogHandler);
        ed.addEventListener(BoosterEvent.BOOSTER, boosterClickHandler);
    }

    /// <summary>Each game <see cref="register"/>s its own.</summary>
    public virtual void initBoosters() { }

    public virtual void register(string booster, IBoosterHandler handler)
    {
        Cc.logch(CHANNEL, "registered:", booster);
        (handler.boosterName, handler.ed, handler.fieldWrapper) = (booster, ed, fieldWrapper!);
        _handlers[booster] = handler;
    }

    public virtual IBoosterHandler? getHandlerById(string? booster) => booster == null ? null : _handlers.GetValueOrDefault(booster);

    /// <summary>Whether the player is using one.</summary>
    public virtual bool isHandler() => handler != null;

    /// <summary>The end of a booster doesn't give the board back to the player.</summary>
    public virtual void disableActivateIteartion() => _activateIteartion = false;

    public virtual void enableActivateIteartion() => _activateIteartion = true;

    // The player takes a booster

    public virtual void boosterClickHandler(Event @event)
    {
        var request = (BoosterEvent)@event;
        if (request.boosterName is not { } name) return;

        getHandlerById(name)?.associatedBillingItem = request.associatedBillingItem;
        boosterActivate(name);
    }

    public virtual void boosterActivate(string name)
    {
        var count = _repository.user.boosters.getCount(name);
        Cc.logch(CHANNEL, $"use booster: '{name}', has count: {count}");
        if (count > 0 || testBooster != null || isHandler())
        {
            useStart(name);
        }
        else if (!isBonusMoves(name))
        {
            // Once the level is won, nobody needs another one there.
            if (fieldWrapper?.currentState != PlayState.NAME) return;
            dialogManager?.createWindow(DialogList.BOOSTER_SHOP, new BoosterBuyWindowParams(name), top: true);
        }
        else
        {
            ReplayRecorder.getInstance().boosterStart(name);
            ed.dispatchEvent(new Event(GameEvent.BONUSMOVES_NULL_EVENT));
        }
    }

    public virtual void useStart(string name)
    {
        if (fieldWrapper?.currentState != PlayState.NAME && name is not ("bonusMoves" or "bonusAskedMoves")) return;
        if (isHandler())
        {
            ReplayRecorder.getInstance().boosterStart(name);
            cancelUseBooster();
            return;
        }
        if (!field.active && !isBonusMoves(name) || getHandlerById(name) is not { } taken) return;

        ReplayRecorder.getInstance().boosterStart(name, (taken as BonusMovesHandler)?.boughtMoves ?? 0);
        Cc.logch(CHANNEL, "[start] use booster:", name);
        (handler, _currentBooster) = (taken, name);
        cancelViewVisible(true);
        fieldWrapper?.enableBoosterMode();
        var isReady = taken.prepare(this);
        if (taken.activateSound is { } sound) soundManager?.playSound(sound);
        if (isReady) return;

        Cc.warnch(CHANNEL, "[start] preparation failed");
        useEnd();
    }

    /// <summary>The player puts the booster away, unless he has chosen already.</summary>
    public virtual void cancelUseBooster()
    {
        if (handler == null) return;

        Cc.errorch(CHANNEL, "[start] controller is captured: can't use great than one booster at the moment");
        if (_isApply) return;

        handler.cancel();
        soundManager?.playSound(Sounds.CLICK);
    }

    public virtual void cancelViewVisible(bool selected)
    {
        if (handler != null) boostersUI?.setBoosterSelected(handler.boosterName, selected && BOOSTERS_FIELD_LIST.Contains(handler.boosterName));
    }

    /// <summary>Puts the booster in use away.</summary>
    public virtual void useCancel()
    {
        if (handler == null) return;

        Cc.logch(CHANNEL, "[cancel] use booster");
        fieldWrapper?.disableBoosterMode();
        ed.dispatchEvent(new GameEvent(GameEvent.ACTIVATE_INTERACTION));
        cancelViewVisible(false);
        handler?.cancel();
        _isApply = false;
    }

    /// <param name="activateInteraction">Otherwise the player gets the board back when it is at rest.</param>
    public virtual void useEnd(bool activateInteraction = false)
    {
        Cc.logch(CHANNEL, "[end] use booster");
        fieldWrapper?.disableBoosterMode();
        if (activateInteraction && fieldWrapper != null && _activateIteartion)
            ed.dispatchEvent(new GameEvent(GameEvent.ACTIVATE_INTERACTION));
        cancelViewVisible(false);
        (_currentBooster, _isApply) = (null, false);
        var used = handler;
        handler = null;
        used?.clear();
    }

    public virtual void openDialogHandler(Event @event) => pause();
    public virtual void closeDialogHandler(Event @event) => resume();
    public virtual void pause() => handler?.pause();
    public virtual void resume() => handler?.resume();
}
