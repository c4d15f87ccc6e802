using com.morvane.pellatrove.analytics;
using com.morvane.pellatrove.analytics.commands;
using dorrel.console;
using injection;
using pellatrove.booster;
using pellatrove.domain;
using pellatrove.domain.top;
using pellatrove.game;
using pellatrove.game.commands;
using pellatrove.game.requirements;
using pellatrove.game.states;
using pellatrove.graphics;
using pellatrove.sound;
using pellatrove.ui;
using pellatrove.ui.field.interfaces;
using vantex.events;

namespace pellatrove.state;

/// <remarks>This part builds the board with its panels, and begins the level.</remarks>
public partial class LevelState
{
    /// <summary>Any booster may be used in a level that is played back.</summary>
    const string ANY_BOOSTER = "test";

    /// <summary>The best of them, with the player, are shown beside the score.</summary>
    const int FRIENDS = 5;

    bool isReplay => data != null && data.replaySeed != GameStateData.NO_SEED;

    public override void initialize()
    {
        Cc.logch(_debugChannelName, "<< initialization");
        _fieldBuilder = new FieldViewBuilder();
        base.initialize();
        initField();
        initBack();
        initLevelDependedUI();
        _soundManager.stopMusic(Sounds.MAIN_THEME, fade: true);
        _ui!.updateGameInjection(injector!);
        injector!.Get<FieldFlow>().setState(PlayState.NAME);
        if (_gameField!.needLevelPreview)
        {
            _gameField.centerFieldOnLastCamera();
            _ed.dispatchEvent(new GameEvent(GameEvent.CAMERA_MOVE_ANIMATION_START));
        }
        _ed.dispatchEvent(new GameEvent(GameEvent.DEACTIVATE_INTERACTION));
        Cc.logch(_debugChannelName, ">> initialization");
    }

    // The board

    public virtual void initField()
    {
        _builderDO = prepareBuilderDO(currentUserLevel);
        CategoryLevels.levelVersion = _builderDO.levelVersion;
        _gameConfig = createContext();
        mapOtherGameConfigCommands();
        var levelInjector = _gameConfig.injector;
        _ed = levelInjector.Get<IEventDispatcher>();
        levelInjector.MapValue(_dataSources);
        _repository.currentLevel = _level;
        levelInjector.MapOne<RequirementCheckers>();
        if (isReplay) (_builderDO.replaySeed, _builderDO.loseStreak) = (data!.replaySeed, data.replayLoseStreak);
        createFacade(_fieldBuilder.create(_builderDO, levelInjector), levelInjector);
    }

    /// <summary>The game says which class it is.</summary>
    GameContextConfig createContext()
    {
        var type = (System.Type)context.injector.Get(typeof(GameContextConfig), GameContextConfig.CONFIG_CLASS);
        return (GameContextConfig)System.Activator.CreateInstance(type, context)!;
    }

    public virtual void mapOtherGameConfigCommands() => _gameConfig!.map<BoosterSwapCommand>(BoosterSwapEvent.BOOSTER_SWAP);

    /// <summary>What the board is built from: the level, and what the player has made of it so far.</summary>
    public virtual FieldBuilderDO prepareBuilderDO(UserLevel? pUserLevel)
    {
        var source = FieldBuilderDO.from(_dataSources);
        source.levelForAnalytics = getLevel();
        source.hand = isEvilHand && data?.reload != true;
        source.loseStreak = pUserLevel?.loseStreak ?? 0;
        source.indexByBoosters = pUserLevel?.indexByBoosters ?? -1;
        source.boosters ??= constants.startBoosters;
        return source;
    }

    /// <summary>Shows the board and listens to it.</summary>
    public virtual void createFacade(GameField field, IInjector pInjector)
    {
        _gameField = pInjector.Get<FieldWrapper>();
        _gameField.initialize();
        foreach (var (type, answer) in boardAnswers) _ed.addEventListener(type, answer);
        _gameField.start();
        container.addChild(_gameField);
        _counter = field.getCounter();
    }

    public virtual void initBack() => _gameField!.initBack();

    // The panels

    public virtual void initLevelDependedUI()
    {
        _ui = injector!.Get<IGameFieldUI>();
        _ui.updateGameMode();
        updateRequirements(_dataSources.requirements, _counter);
        _ui.requirements.lvlNum = currentUserLevel?.name ?? _repository.selectedLevel;
        _ui.boostersPanel.setLockedBoosters(_repository.getLockBoosters(), _repository.getNextUnLockBooster());
        _boosterController = injector!.Get<BoosterController>();
        _boosterController.boostersUI = _ui.boostersPanel;
        if (isReplay) _boosterController.testBooster = ANY_BOOSTER;
        _ui.scoresPanel.setMedalScores(_dataSources.starsData);
        _ui.updateCounters();
        _ui.requirements.startAnimation();
        _ed.addEventListener(GameEvent.CURRENT_TOP_UPDATED, bestResultHelperInitHandler);
        _levelTopHelper.makeTopForLevel(getLevel(), FRIENDS);
    }

    public virtual void bestResultHelperInitHandler(Event @event) =>
        _ui!.scoresPanel.updateFriendScore((List<FriendTopData>)((GameEvent)@event).data!);

    /// <summary>Shares out what the level requires among the counter of moves, the score's panel and the goals.</summary>
    public virtual void updateRequirements(List<LevelRequirement> requirements, LevelCounter counter)
    {
        Cc.logch(_debugChannelName, "<< update requirements; count:", requirements.Count);
        foreach (var score in requirements.Where(static requirement => requirement.getType() == RequirementTypes.SCORES))
            _ui!.scoresPanel.maxScores = score.getCount();
        var goals = LevelGoals.apply(requirements, injector!.Get<GameField>());
        _ui!.updateAllCounters(goals);
        Cc.logch(_debugChannelName, ">> update requirements; added:", goals.Count, "/", requirements.Count);
    }

    // The beginning

    public override void start()
    {
        base.start();
        if (_gameField!.needLevelPreview) _ed.dispatchEvent(new GameEvent(GameEvent.CAMERA_MOVE_ANIMATION_COMPLETE));
        _dataSourcesToUnlock = _dataSources;
        _repository.sesionAttempt++;
        _ed.dispatchEvent(new GameEvent(GameEvent.DEACTIVATE_INTERACTION));
        _dialogManager.closeWindow(getStartDialogName());
        _repository.addEventListener(UIEvents.CLOSE_LEVEL, onCloseClick);
        _ed.dispatchEvent(new AnalyticsEvent(AnalyticsEvent.START_LEVEL));
        previewLevel();
        _startTime = _repository.timeUtil.serverTimeMs;
    }

    /// <summary>Flies over the board, if it is larger than the screen, and lets the player begin.</summary>
    public virtual void previewLevel()
    {
        if (_gameField!.needLevelPreview && !isEvilHand)
        {
            _gameField.startLevelPreview();
            return;
        }
        dispatchEvents();
        _gameField.updateClipArea(forceVisible: false);
    }

    /// <summary>The level begins.</summary>
    public virtual void dispatchEvents() => _ed.dispatchEvent(new GameEvent(GameEvent.LEVEL_PREVIEW_FINISH));

    /// <summary>Whoever tries again at once no longer hears that he has lost.</summary>
    public virtual void playMusicAtTheBeginningState()
    {
        _soundManager.stopJingles();
        _soundManager.playMusic(Sounds.gamePlayTheme(getLevel(), _dataSources.requirements.Exists(static goal => goal.isFight)));
    }
}
