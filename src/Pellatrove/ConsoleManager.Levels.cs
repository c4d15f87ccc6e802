using dorrel.console;
using injection;
using pellatrove.domain;
using pellatrove.game;
using pellatrove.game.controllers;
using pellatrove.game.replay;
using pellatrove.game.selector;
using pellatrove.graphics;
using pellatrove.localProgress.user;
using pellatrove.location;
using pellatrove.misc;
using pellatrove.net;
using pellatrove.net.methods;
using pellatrove.state;
using pellatrove.tutorial;
using vantex.events;

namespace pellatrove;

// Along the map without playing.
public partial class ConsoleManager
{
    const string CHANNEL = "ConsoleManager";

    /// <summary>What a level brings that is won in this way.</summary>
    const int SCORES = 1000, STARS = 3;

    /// <summary>The map that opens with the next answer.</summary>
    protected LocationData? _location;

    /// <summary>The first level that "levelTo" doesn't win, and the one that it wins now.</summary>
    protected int _levelTo, _curLevel;

    /// <summary>More levels follow before the map opens.</summary>
    protected bool _disabledTranslationToState;

    void addLevelCommands()
    {
        addCommands(["levelComplete", "lc"], levelCompleteCallback);
        addCommands(["openLevel", "ol"], openLevelCallback);
        addCommands(["levelTo", "lt"], levelToCallback);
        addCommands(["playLevel"], playLevel);
        addCommands(["stLoc"], openLocation);
        addCommands(["gotoTreeState"], _ => _stateManager.manualStateRequest(GameState.TREE_STATE));
        addCommands(["removeMoves", "rm"], removeMovesCallback);
        addCommands(["shuffle"], shuffle);
        addCommands(["getReplay"], static _ => Cc.log("Replay: " + ReplayRecorder.getInstance().record));
        addCommands(["playReplay"], args => _injector.instantiateUnmapped<ClientReplayPlayer>().play(args));
    }

    /// <summary>Wins the level, or on the map the last one that is open there.</summary>
    public virtual void levelCompleteCallback(string args)
    {
        if (currentLevel() is not { } level) return;

        if (_stateManager.currentState is MapState map) _location = map.location;
        openLevel(level, onLevelEndedWin);
    }

    public virtual void openLevelCallback(string args)
    {
        if (currentLevel() is not { } level) return;

        if (args != "") level = Math.Abs(number(args));
        _location = LocationManager.getLocationFromLevel(level);
        makeOpenLevel(level, onLevelEndedWin);
    }

    /// <summary>Wins one level after the other, up to the one before that which is named.</summary>
    public virtual void levelToCallback(string args)
    {
        _levelTo = number(args);
        if (currentLevel() is not { } level) return;

        var last = LocationManager.getLocationFromLevel(_levelTo - 1, allowNull: true);
        if (_levelTo > level && last == null)
        {
            Cc.warn($"There is no level {_levelTo - 1} to be won");
            return;
        }
        _curLevel = level;
        _location = LocationManager.getLocationFromLevel(_levelTo, allowNull: true) ?? last ?? LocationManager.getLocationFromLevel(level);
        openLevel(_curLevel, empty);
    }

    public virtual void empty(ValueMap data)
    {
        _curLevel++;
        _disabledTranslationToState = _curLevel < _levelTo;
        onLevelEndedWin(data);
        if (_disabledTranslationToState) openLevel(_curLevel, empty);
    }

    /// <summary>Tells the server that the level is won.</summary>
    public virtual void openLevel(int level, Action<ValueMap> callback)
    {
        if (LocalUserDataProcessor.getInstance().levels.findLevel(level) != null)
        {
            call(Methods.makeLevelEnd(level, SCORES, STARS, true, config.testAB), callback);
            return;
        }
        Cc.warn($"Level {level} isn't open: type openLevel {level} first");
        // Levels that were to follow don't keep the map from opening after the next command.
        _disabledTranslationToState = false;
    }

    public virtual void makeOpenLevel(int level, Action<ValueMap> callback) => call(Methods.makeOpenLevel(level), callback);

    /// <summary>Takes over what has been won or opened, and shows it on the map.</summary>
    public virtual void onLevelEndedWin(ValueMap data)
    {
        if (data.response() is not { } response)
        {
            Cc.errorch(CHANNEL, "end level data error");
            return;
        }
        _repository.levelResult.win(_repository.user, response);
        if (_location == null || _disabledTranslationToState) return;
        _stateManager.manualStateRequest(GameState.MAP_STATE, new GameStateData { location = _location });
        _location = null;
    }

    public virtual void playLevel(string args)
    {
        if (number(args) is not (> 0 and var level))
        {
            Cc.warn("Which level? Such as: playLevel 7");
            return;
        }
        _repository.selectedLevel = LevelName.of(level);
        _stateManager.manualStateRequest(GameState.LEVEL_STATE, new GameStateData { addLevel = true });
    }

    public virtual void openLocation(string args)
    {
        var location = LocationManager.getLocationById(number(args));
        if (!location.exist) return;

        if (_stateManager.currentState is { stateName: GameState.TUTORIAL_TREE } lesson)
            lesson.dispatchEvent(new Event(TutorialEvent.TREE_LOCATION_OPEN));
        _stateManager.manualStateRequest(GameState.MAP_STATE, new GameStateData { location = location });
    }

    /// <summary>Leaves one move.</summary>
    public virtual void removeMovesCallback(string args)
    {
        if (on<LevelState>()?.getGameField()?.field.getCounter() is not { } counter) return;

        ReplayRecorder.getInstance().removeMoves();
        counter.setCounterValue(LevelCounter.MOVE_COUNT, counter.getValue(LevelCounter.HAS_MOVES) - 1);
        _ed.dispatchEvent(new GameEvent(GameEvent.UPDATE_MOVES_COUNT));
    }

    public virtual void shuffle(string args)
    {
        if (on<LevelState>() is not { injector: { } level }) return;

        var field = level.Get<GameField>();
        if (!field.active || !FieldBuilder.havePossibleCombinations(field))
        {
            Cc.warn("Not now: the player can't move");
            return;
        }
        field.shuffle(field.selectStones(StoneSelector.SHUFFLE_STONES, SelectType.ACTIVE_FIELD));
        FieldBuilder.fillFieldAndRemoveCombinations(field, StoneSelector.SHUFFLE_STONES);
        level.Get<MirrorController>().updateAllStones();
        _ed.dispatchEvent(new GameEvent(GameEvent.SHUFFLE));
    }

    /// <summary>Where the player is: the level, or the last one that is open on the map.</summary>
    int? currentLevel() => _stateManager.currentState switch
    {
        LevelState level => level.getLevel(),
        MapState map => _repository.user.findLastLevelOnLocation(map.location.location),
        _ => nowhere(),
    };

    static int? nowhere()
    {
        Cc.warn("You are neither in a level nor on the map");
        return null;
    }
}
