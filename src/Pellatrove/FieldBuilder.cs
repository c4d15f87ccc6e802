using com.morvane.pellatrove.analytics;
using dorrel.console;
using injection;
using pellatrove.domain;
using pellatrove.game;
using pellatrove.game.controllers;
using pellatrove.game.core.controllers.bossFight;
using pellatrove.game.core.controllers.column;
using pellatrove.game.core.controllers.conveyor;
using pellatrove.game.core.controllers.platform;
using pellatrove.game.core.controllers.swapblock;
using pellatrove.game.directionRules;
using pellatrove.game.fuuu;
using pellatrove.game.generators;
using pellatrove.game.replay;
using pellatrove.game.selector;
using pellatrove.game.stoneGenerators;
using pellatrove.game.timeline;
using pellatrove.game.unitTest.behaviorPatterns;
using pellatrove.graphics;
using pellatrove.state;
using pellatrove.tutorial;

namespace pellatrove;

/// <summary>
/// Builds the board of a level in the level's context: first the objects that keep its rules, then its stones, and last all
/// that shows it.
/// </summary>
public partial class FieldBuilder
{
    /// <summary>A component is served by the object that is given.</summary>
    public const string MAP = "mapOnly";

    /// <summary>A component is served by a new object of the class that is given.</summary>
    public const string MAP_INJECT = "mapInject";

    const string CHANNEL = "FieldBuilder";

    /// <summary>Where a level without a seed of its own gets one; tests give the same ones every time.</summary>
    public static Func<int> newSeed = Random.Shared.Next;

    protected static int _levelForAnalytics;

    protected IInjector _injector;

    public virtual GameField create(FieldBuilderDO pBuilderDO, IInjector pInjector)
    {
        _injector = pInjector;
        _levelForAnalytics = pBuilderDO.levelForAnalytics;
        var field = createLogic(pBuilderDO);
        generateField(pBuilderDO, field);
        createGraphics();
        return field;
    }

    // Objects

    /// <summary>Builds and maps the components without injecting them, so that they may refer to each other in any order.</summary>
    public virtual List<object> initilizeComponents(List<FieldComponent> componentsClasses)
    {
        var components = new List<object>(componentsClasses.Count);
        foreach (var component in componentsClasses)
        {
            var value = component.whatDo == MAP ? component.value : build((Type)component.value);
            _injector.MapValue(component.type, value, seal: true);
            if (component.role is { } role) _injector.MapValue(role, value, seal: true);
            components.Add(value);
        }
        return components;
    }

    /// <summary>A variant of the game may have mapped a class of its own.</summary>
    object build(Type type) => Activator.CreateInstance(_injector.getMappingType(type) ?? type)!;

    /// <summary>The board is mapped only after its own injection: what the goals need of it, they were given.</summary>
    public virtual GameField createLogic(FieldBuilderDO pBuilderDO)
    {
        _injector.MapValue(pBuilderDO);
        var components = initilizeComponents(logicComponents());
        var field = new GameField();
        var goals = new LevelCompleteController(pBuilderDO.requirements, field);
        var nearMiss = new FuuuChecker(pBuilderDO.requirements, field);
        _injector.MapValue(goals);
        _injector.MapValue(nearMiss);

        _injector.injectInto(goals);
        _injector.injectInto(nearMiss);
        _injector.injectInto(field);
        _injector.MapValue(field, seal: true);
        components.ForEach(_injector.injectInto);
        return field;
    }

    public virtual void createGraphics() => initilizeComponents(graphicComponents()).ForEach(_injector.injectInto);

    /// <summary>What keeps the rules. The order is that in which they hear the events of the level.</summary>
    public virtual List<FieldComponent> logicComponents() =>
    [
        typeof(GameTimeline),
        typeof(FieldTable),
        typeof(StoneListGenerator),
        typeof(LevelCounter),
        typeof(StoneCounter),
        typeof(ScoreController),
        typeof(SuccessfulActionController),
        typeof(AmplitudeLevelStatistic),
        typeof(RandomGenerator),
        typeof(BonusGenerator),
        typeof(SandController),
        typeof(WaterController),
        typeof(ChestController),
        typeof(SwipeController),
        typeof(BarrierExploder),
        typeof(CameraController),
        typeof(PosterController),
        typeof(BossFightSpawnBlockers),
        typeof(BossFightController),
        typeof(BossAIController),
        typeof(BossAIBonusController),
        typeof(PlatformTrigerStonesController),
        typeof(PlatformController),
        typeof(ConveyorController),
        typeof(ColumnController),
        typeof(SwapblockController),
        typeof(ClimbController),
        typeof(GhostController),
        typeof(HornController),
        typeof(InkController),
        typeof(MotionController),
        typeof(InkwellController),
        typeof(MirrorController),
        typeof(FlowerController),
        typeof(CycleEndController),
        typeof(BonusProcessor),
        typeof(ShuffleController),
        typeof(CraftController),
        typeof(GlassController),
        typeof(CellColorController),
        typeof(GeneratorContainer),
        typeof(SwipeBonusController),
        typeof(Exploder),
        typeof(StartBoostersController),
        typeof(MechanicsPreviewHelper),
    ];

    /// <summary>What carries the level on once its board stands. The views join them, in the order of their layers.</summary>
    public virtual List<FieldComponent> graphicComponents() =>
    [
        typeof(FieldFlow),
        typeof(HintsManager),
        typeof(RuneController),
        typeof(FallController),
        typeof(InteractionController),
        typeof(CombinationsCleanController),
    ];

    // The board

    /// <summary>Lays out the level and fills it. Every step may draw random numbers, so their order is part of each level.</summary>
    public virtual void generateField(FieldBuilderDO pBuilderDO, GameField pGameField)
    {
        var bonuses = _injector.Get<BonusCollector>();
        Repository.getInstance().stoneFriendManager.reset();
        _injector.Get<CombinationFinder>().setField(pGameField);
        var seed = startRandom(pBuilderDO);

        bonuses.enabled = false;
        layOut(pBuilderDO, pGameField, seed);
        setupMechanics(pBuilderDO);
        guaranteeMove(pGameField);
        fillRandomStones(pGameField);
        _injector.Get<CameraController>().selectStartCamera();
        _injector.Get<MechanicsPreviewHelper>().initialize();
        _injector.Get<GhostController>().startLevelPlaceGhosts();
        fillRandomStones(pGameField);
        shuffleIfStuck(pGameField);
        if (pBuilderDO.hand) hideBarriers(pGameField, seed);
        bonuses.enabled = true;
    }

    /// <summary>What stands in for them is drawn apart: with and without the hand, one seed gives one game.</summary>
    void hideBarriers(GameField field, int seed)
    {
        var random = _injector.Get<RandomGenerator>();
        random.startHintMode(seed);
        field.removeBarriers();
        random.stopHintMode();
    }

    int startRandom(FieldBuilderDO source)
    {
        var seed = source.replaySeed == GameStateData.NO_SEED ? newSeed() : source.replaySeed;
        _injector.Get<RandomGenerator>().initSeed(seed);
        Cc.infoch(CHANNEL, "Random seed =", seed);
        ReplayRecorder.getInstance().initialize(
            source.levelForAnalytics, ApplicationConfig.getInstance().testAB, seed, source.loseStreak, source.levelVersion);
        return seed;
    }

    void layOut(FieldBuilderDO source, GameField field, int seed)
    {
        var level = source.levelSource!;
        field.resetScoreCombo();
        field.resetScores();
        field.levelSource = level;
        field.setLevelSize(level.width, level.height);
        field.setActiveSize(level.activeWidth, level.activeHeight);
        _injector.Get<StoneGenerator>().initialize(seed);
        _injector.Get<StoneListGenerator>().initialize();
        field.setLevelSource(level.src, source.saveColor);
    }

    void setupMechanics(FieldBuilderDO source)
    {
        _injector.Get<StoneCounter>().update();
        _injector.Get<FlowerController>().setupSource();
        _injector.Get<PosterController>().setupSource();
        _injector.Get<ClimbController>().setupSource();
        _injector.Get<PlatformTrigerStonesController>().setupSource();
        _injector.Get<PlatformController>().setupSource();
        _injector.Get<ConveyorController>().setupSource();
        _injector.Get<CameraController>().initialize();
        _injector.Get<MotionController>().updateMotionStones();
        _injector.Get<MirrorController>().setupSource();
        _injector.Get<SwapblockController>().setupSource();
        _injector.Get<ColumnController>().setupSource();
        _injector.Get<StartBoostersController>().setupSource(source.boosters);
    }

    /// <summary>Wherever the window will stand, there must be a move.</summary>
    void guaranteeMove(GameField field)
    {
        var cameras = _injector.Get<CameraController>();
        if (cameras.camerasCount == 0) checkAndCreateCombination(field);
        for (var i = 0; i < cameras.camerasCount; i++)
        {
            field.setCamera(cameras.getCamera(i)!);
            checkAndCreateCombination(field);
        }
    }

    void shuffleIfStuck(GameField field)
    {
        if (!field.hasPossibleCombination(RULE_ANY_TYPE.instance))
            Cc.infoch(CHANNEL, "No combinations can be created on Field. Skip shuffling.");
        else if (!havePossibleCombinations(field))
        {
            Cc.infoch(CHANNEL, "field doesn't have any combination, try to create one");
            fillFieldAndRemoveCombinations(field, StoneSelector.SHUFFLE_STONES);
        }
    }
}
