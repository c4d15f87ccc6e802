using injection;
using pellatrove.dataSourcesObjs;
using pellatrove.game.camera;
using pellatrove.game.controllers;
using pellatrove.game.core.controllers.bossFight;
using pellatrove.game.core.controllers.column;
using pellatrove.game.directionRules;
using pellatrove.game.generators;
using pellatrove.game.pathFinders;
using pellatrove.game.requirements;
using pellatrove.game.selector;
using pellatrove.game.stoneGenerators;

namespace pellatrove.game;

/// <summary>
/// The board as the rules and views of a level know it: they read and change it here only, so that the counts of stones,
/// the generators' limits and the level's counters stay in step with what lies on it.
/// </summary>
public partial class GameField
{
    // Answers of isLevelEnd

    public const int LEVEL_STATUS_LOST = -1;
    public const int LEVEL_STATUS_WON = 1;
    public const int LEVEL_STATUS_NO_MOVES = -2;
    public const int LEVEL_STATUS_BOSS_WIN = -3;
    public const int LEVEL_STATUS_PLAY = 0;

    /// <summary>The fall that opens the level is still running.</summary>
    public const int LEVEL_STATUS_FIRST_DROP = 2;

    [Injected] protected LevelCounter _counter;
    [Injected] protected FieldTable _fieldTable;
    [Injected] protected GeneratorContainer _generator;
    [Injected] protected CombinationFinder _combinationFinder;
    [Injected] protected BonusCollector _bonusCollector;
    [Injected] protected BonusProcessor _bonusProcessor;
    [Injected] protected AbstractStonePathfinder _stoneFallController;
    [Injected] protected ScoreController _scoreController;
    [Injected] protected BarrierExploder _barrierExploder;
    [Injected] protected CombinationHintFinder _combinationHintFinder;
    [Injected] protected StoneCounter _stoneCounter;
    [Injected] protected LevelCompleteController _levelCompleteController;
    [Injected] protected SuccessfulActionController _actionController;
    [Injected] protected ChestController _chestController;
    [Injected] protected WaterController _waterController;
    [Injected] protected CellColorController _colorController;
    [Injected] protected SandController _sandController;
    [Injected] protected InkController _inkController;
    [Injected] protected FlowerController _flowerController;
    [Injected] protected ColumnController _clumnController;
    [Injected] protected HornController _hornController;
    [Injected] protected InkwellController _inkwellController;
    [Injected] protected MirrorController _mirrorController;
    [Injected] protected BossFightController _bossFightController;
    [Injected] protected BossAIController _bossAIController;
    [Injected] protected RandomGenerator _random;

    /// <summary>Levels run without delays.</summary>
    public static bool unitTest => false;

    /// <summary>It is the player's turn, not the opponent's.</summary>
    public bool player = true;

    /// <summary>The move analyser plays on the board: stones that it destroys go to <see cref="removed"/>, uncounted.</summary>
    public bool isUnit;

    public List<GameStone> removed = [];

    /// <summary>The fall that opens the level is running.</summary>
    public bool fallingStart;

    /// <summary>The player may act on the board.</summary>
    public bool active { get; set; }

    public LevelSource levelSource { get; set; }

    public FieldTable fieldTable => _fieldTable;
    public CombinationHintFinder combinationHintFinder => _combinationHintFinder;

    /// <summary>The level's own random source.</summary>
    public RandomGenerator random => _random;

    // Size and window

    public int width => _fieldTable.width;
    public int height => _fieldTable.height;
    public Area activeArea => _fieldTable.activeArea;
    public CameraItem currentCamera => _fieldTable.currentCamera;

    public virtual void setCamera(CameraItem camera) => _fieldTable.setCamera(camera);

    public virtual void setLevelSize(int width, int height) => _fieldTable.resize(width, height);

    public virtual void setActiveSize(int activeWidth, int activeHeight) => _fieldTable.setActiveSize(activeWidth, activeHeight);

    /// <summary>False only for places outside the window, and only when it matters.</summary>
    public virtual bool checkStoneInActiveField(int posX, int posY, SelectType selectType) =>
        selectType != SelectType.ACTIVE_FIELD || activeArea.contains(posX, posY);

    // Setting up and leaving a level

    public virtual void setRequirements(List<LevelRequirement> value) => _actionController.setRequirements(value);

    /// <summary>Loads the board. The mechanics count what they find on it in this order.</summary>
    public virtual void setLevelSource(List<FieldCellDataSource> src, bool saveColor = false)
    {
        _fieldTable.setLevel(src, _generator, saveColor);
        _scoreController.setRequirements();
        _inkController.updateInkCounter();
        _sandController.updateSandCount(force: true);
        _waterController.updateWaterCount(force: true);
        _colorController.updateCountOnField();
        _stoneFallController.setField(this);
        _stoneFallController.buildTeleportsDirections();
        _chestController.reset();
        _chestController.updateChests(this, _generator);
        _inkController.updateInkElementsCount(force: true);
        _stoneFallController.findSpawnPoint();
        _bossAIController.update();
        _hornController.updateHornCount(force: true);
        _inkwellController.updateInkwellCount(force: true);
    }

    public virtual void dispose()
    {
        _fieldTable.fillCells();
        _generator.dispose();
    }

    // Moves, scores and goals

    public virtual LevelCounter getCounter() => _counter;

    /// <summary>Whether the last move brought a goal nearer.</summary>
    public virtual bool actionSuccess => _actionController.success;

    public virtual int scoresCombo => _scoreController.getScoresCombo();
    public virtual int comboCount => _scoreController.getCombo();

    /// <inheritdoc cref="SuccessfulActionController.isMoving"/>
    public bool isMoving => _actionController.isMoving;

    public virtual void startMove() => _actionController.startMove();

    public virtual void endMove()
    {
        fallingStart = false;
        _actionController.endMove();
    }

    public virtual void resetScoreCombo() => _scoreController.resetCombo();

    public virtual void resetScores() => _scoreController.resetScores();

    public virtual void addBonusScore(int scores)
    {
        _scoreController.addScores(scores);
        _counter.setCounterValue(LevelCounter.SCORES, _scoreController.getScores());
    }

    public virtual void addMarkCounter() => _counter.addCounterValue(LevelCounter.MARK, 1);

    public virtual Explosion addMarkScore(GameStone stone)
    {
        var explosion = new Explosion(stone, ExplosionEffect.MARK);
        _scoreController.addScoreForStone(explosion, stone, calcRegular: false);
        _scoreController.sinhroniseScores();
        return explosion;
    }

    /// <summary>One of the level's statuses.</summary>
    public virtual int isLevelEnd() => _levelCompleteController.getStatus() switch
    {
        // Without any possible move, more of them would not help.
        LevelCompleteController.LOST => _counter.noAvailableMoves ? LEVEL_STATUS_NO_MOVES : LEVEL_STATUS_LOST,
        LevelCompleteController.WON => LEVEL_STATUS_WON,
        LevelCompleteController.BOSS_WON => LEVEL_STATUS_BOSS_WIN,
        _ when _counter.noAvailableMoves => LEVEL_STATUS_NO_MOVES,
        _ when fallingStart => LEVEL_STATUS_FIRST_DROP,
        _ => LEVEL_STATUS_PLAY,
    };

    public virtual void resetCheckers() => _levelCompleteController.resetCheckers();

    // Combinations

    /// <summary>The combination of two swapped bonus stones, unless it is not asked for, else the matches.</summary>
    /// <param name="changeStones">Has no effect.</param>
    public virtual List<Combination> findCombinations(List<GameStone> stones, bool changeStones = false, bool findSuper = true)
    {
        if (findSuper && _bonusProcessor.findSuperCombinations(stones) is { Count: > 0 } found) return found;
        return _combinationFinder.findAll(stones);
    }

    /// <summary>The second blasts that are due.</summary>
    public virtual List<Combination> explodeDelayed() =>
        _bonusProcessor.explodeDelayed(selectStones(StoneSelector.DELAYED_EXPLOSION, SelectType.ACTIVE_FIELD));

    public List<Combination> findPossibleCombination(IDirectionRule checkRule) =>
        _combinationHintFinder.findPossibleCombination(this, checkRule);

    public bool hasPossibleCombination(IDirectionRule checkRule) => _combinationHintFinder.hasPossibleCombination(this, checkRule);

    public List<Combination> findPossibleCombinationForRandomStones() =>
        _combinationHintFinder.findPossibleCombinationForRandomStones(this);
}
