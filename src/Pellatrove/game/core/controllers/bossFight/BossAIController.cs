using injection;
using pellatrove.configurations;
using pellatrove.game.controllers;
using pellatrove.game.core.controllers.conveyor;
using pellatrove.game.core.controllers.platform;
using pellatrove.game.data;
using pellatrove.game.events;
using pellatrove.game.hero;
using pellatrove.game.requirements;
using pellatrove.game.unitTest.behaviorPatterns;
using pellatrove.graphics;
using vantex.events;
using vantex.geom;

namespace pellatrove.game.core.controllers.bossFight;

/// <summary>
/// An opponent who moves in turn with the player, on the same board and with goals of his own. Whoever makes a bonus stone
/// moves again. The goal "boss_ai" describes the opponent.
/// </summary>
public partial class BossAIController : CycleEndMechanicBase
{
    /// <summary>What the player need not do himself.</summary>
    public static readonly HashSet<string?> NOT_PROGRESS_REQUIREMENTS =
        [RequirementTypes.BOSS_FIGHT, RequirementTypes.BOSS_AI, RequirementTypes.MOVES];

    /// <summary>So many moves in a row can earn a point, for either side.</summary>
    public const int MAX_MOVES = 3;

    /// <summary>More points are never counted.</summary>
    const int MOST_POINTS = 4;

    // Seconds for which the board tells whose turn it is.
    const float TURN_TIME = 1.5f, HURRIED_TURN_TIME = 0.3f;

    [Injected] protected IInjector _injector;
    [Injected] protected LevelCompleteController _lCController;
    [Injected] protected LevelCounter _counter;
    [Injected] protected BossFightSpawnBlockers _spawner;
    [Injected] protected IGameConstants _gameConstants;
    [Injected] protected ChestController _chestController;
    [Injected] protected SandController _sandController;
    [Injected] protected WaterController _waterController;
    [Injected] protected HornController _hornController;
    [Injected] protected InkwellController _inkwellController;
    [Injected] protected InkController _inkController;
    [Injected] protected ClimbController _climbController;
    [Injected] protected PlatformController _platformController;
    [Injected] protected ConveyorController _conveyorController;
    [Injected] protected PlatformTrigerStonesController _trigerStonesController;
    [Injected] protected MotionController _motionController;
    [Injected] protected StartBoostersController _startBoostersController;

    /// <summary>Rules that act in the opponent's moves, too.</summary>
    protected List<CycleEndMechanicBase> _resetList = [];

    /// <summary>The player has used a booster in this move.</summary>
    protected bool _usedBooster;

    /// <summary>The goal that describes the opponent; none in other levels.</summary>
    public virtual LevelRequirement? boss { get; private set; }

    public virtual BossSettings? bossSettings => boss?.bossSettings;

    public virtual bool isBossLevel => boss != null;

    /// <summary>The player has moved in this turn; false while the opponent has his.</summary>
    public virtual bool userMarch { get; private set; }

    /// <summary>This move has earned a point.</summary>
    public virtual bool createdBonus { get; private set; }

    /// <summary>The painted cells of the player when his move began.</summary>
    public virtual int lightCount { get; private set; }

    /// <summary>The opponent hurries, for tests.</summary>
    public virtual bool speedUp { get; private set; }

    [AfterInjection]
    public virtual void init()
    {
        boss = LevelCompleteController.findRequirementByType(_lCController.requirements, RequirementTypes.BOSS_AI);
        if (boss == null) return;

        boss.bossSettings ??= new BossSettings();
        speedUp = boss.bossSettings.speedUp && _gameConstants.testGame;
        userReq = filterRequirements(_lCController.requirements);
        _bossStoneCheckers = _lCController.getStoneCheckers(bossReq);
        (_motionBoss, _motionUser) = (getMotionEffects(bossReq), getMotionEffects(userReq));
        _injector.MapOne<BossAIHintManager>();
        _spawner.setup(boss.bossSettings, RequirementTypes.BOSS_AI, boss.getCount());
        _ed.addEventListener(GameEvent.UPDATE_MOVES_COUNT, userMarchHandler);
        _ed.addEventListener(GameEvent.SWIPE_EXPLODE, userMarchHandler);
        _ed.addEventListener(BoosterSwapEvent.BOOSTER_SWAP, boosterSwapHandler);
        _ed.addEventListener(GameEvent.BOSS_DAMAGE, explodeHandler);
        _ed.addEventListener(GameEvent.PREPARE_APPLY_BOOSTER, prepareApplyBoosterHandler);
        updateCopy();
        _resetList =
        [
            _sandController, _waterController, _hornController, _inkwellController, _inkController, _climbController,
            _platformController, _conveyorController, _trigerStonesController, _motionController, _startBoostersController,
        ];
    }

    // The player's move

    public virtual void userMarchHandler(Event @event)
    {
        lightCount = _counter.getValue(CellColor.LIGHT.nameColor);
        (userMarch, createdBonus, _usedBooster) = (true, false, false);
    }

    public virtual void boosterSwapHandler(Event @event)
    {
        userMarchHandler(@event);
        _usedBooster = true;
    }

    public virtual void prepareApplyBoosterHandler(Event @event) => userMarch = _usedBooster = true;

    public virtual void resetUsedBooster() => _usedBooster = false;

    // Points

    /// <summary>How many moves in a row have earned a point. With three of them the player gets a bonus.</summary>
    public virtual int count
    {
        get => _counter.getValue(LevelCounter.BOSS_AI_COUNT);
        set
        {
            _counter.setCounterValue(LevelCounter.BOSS_AI_COUNT, value);
            _ed.dispatchEvent(new GameEvent(GameEvent.BOSS_AI_COUNT_CHANGE));
        }
    }

    /// <summary>Comes for each explosion that is seen, and when blockers have spread.</summary>
    public virtual void explodeHandler(Event @event)
    {
        if ((@event as GameEvent)?.data is Explosion explosion && !createdBonus && count < (userMarch ? MAX_MOVES : MAX_MOVES + 1)
            && checkExplosion(explosion))
        {
            createdBonus = true;
            bonusCreated(explosion.posX, explosion.posY);
        }
        updateDamage();
    }

    /// <summary>Whether an explosion earns a point: by the bonus stone that the move has made, or by the blast of two.</summary>
    public virtual bool checkExplosion(Explosion explosion)
    {
        if (explosion is { userMarch: true, createdBonus: { } bonus } && (StoneEffect.isBonus(bonus.effect) || checkCoutEplosion(explosion)))
            return true;
        if (!explosion.isSuper) return false;
        return explosion.effect == ExplosionEffect.SWIPE
            ? explosion.explosions is [{ stone: { duplicate: false } first }, ..] && StoneEffect.isBonus(first.effect)
            : explosion.effect != ExplosionEffect.SUPER && explosion.effect != ExplosionEffect.ICE_CREAM_ROLL;
    }

    /// <summary>More than three stones have become one.</summary>
    public virtual bool checkCoutEplosion(Explosion explosion) =>
        explosion.explosions.Count(static child => child.effect == ExplosionEffect.COMBINE_TWEEN) >= MAX_MOVES;

    public virtual void bonusCreated(int posX, int posY)
    {
        if (count < MOST_POINTS)
        {
            count++;
            _ed.dispatchEvent(new GameEvent(GameEvent.FLY_FROM_FIELD_TO_COMBO_POINT,
                new FlyFromFieldYoComboPointCommandData(new Point(posX, posY), userMarch)));
        }
        if (!userMarch || count != MAX_MOVES) return;

        _ed.dispatchEvent(new GameEvent(GameEvent.SHOW_GLOW));
        play(HeroState.PREPARE_SPAWN_BONUS);
    }

    /// <summary>The player loses his points.</summary>
    public virtual void resetBonuses()
    {
        if (!isBossLevel) return;

        count = 0;
        _ed.dispatchEvent(new GameEvent(GameEvent.HIDE_GLOW));
        play(HeroState.IDLE);
    }

    void play(StateDescription state) => _ed.dispatchEvent(new HeroEvent(HeroEvent.PLAY, state));

    // Turns

    public override bool permitExecute(int levelState)
    {
        if (!isBossLevel) return false;

        if (levelState == GameField.LEVEL_STATUS_FIRST_DROP) createdBonus = false;
        if (!createdBonus && !_usedBooster && count > 0) count = 0;
        return levelState == GameField.LEVEL_STATUS_PLAY && bossQueue() && base.permitExecute(levelState);
    }

    /// <summary>Whether the opponent moves next.</summary>
    public virtual bool bossQueue()
    {
        var hasNoPaint = _counterOfBoss.getValue(CellColor.DARKNESS.nameColor) == 0
            && bossReq.Exists(static goal => goal.getType() == RequirementTypes.CELL_COLOR)
            && !_chestController.haveCellColor(CellColor.DARKNESS);
        if (hasNoPaint) return false;

        return userMarch ? !createdBonus && !_usedBooster : createdBonus && count < MAX_MOVES;
    }

    /// <summary>Lets the opponent move. He may do so several times in a row, so this never counts as done.</summary>
    public override CycleEndMechanicResult? internalExecuteCycleEndMechanic()
    {
        if (_field.player) changeTurn(isPlayers: false);
        userMarch = createdBonus = _usedBooster = false;
        foreach (var mechanic in _resetList) mechanic.reset();
        return new CycleEndMechanicResult(CycleEndMechanicResult.BOSS_AI_MOVE);
    }

    /// <summary>Nothing more happens: the player's turn begins.</summary>
    public override void reset()
    {
        base.reset();
        if (!_field.player) changeTurn(isPlayers: true);
    }

    public override void cameraWasChanged()
    {
    }

    void changeTurn(bool isPlayers)
    {
        count = 0;
        _field.player = isPlayers;
        _ed.dispatchEvent(new GameEvent(GameEvent.CHANGE_HEROES,
            new ChangeHeroesEventData(isPlayers ? ChangeHeroesEventData.PROTAGONIST : ChangeHeroesEventData.ANTAGONIST)));
    }

    /// <summary>In seconds.</summary>
    public virtual float getTurnTime() => speedUp ? HURRIED_TURN_TIME : TURN_TIME;
}
