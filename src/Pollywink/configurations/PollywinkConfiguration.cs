using injection;
using pellatrove;
using pellatrove.billing;
using pellatrove.booster;
using pellatrove.configurations;
using pellatrove.domain;
using pellatrove.domain.top;
using pellatrove.game;
using pellatrove.game.controllers;
using pellatrove.game.generators;
using pellatrove.game.pathFinders;
using pellatrove.game.quests;
using pellatrove.game.stoneGenerators;
using pellatrove.graphics;
using pellatrove.graphics.fish;
using pellatrove.graphics.layers;
using pellatrove.graphics.specialDrop;
using pellatrove.loader;
using pellatrove.location;
using pellatrove.sound;
using pellatrove.state;
using pellatrove.tutorial;
using pellatrove.ui;
using pellatrove.ui.constructor.fonts;
using pellatrove.ui.field.interfaces;
using pellatrove.windows.dialogManager;
using pollywink.booster;
using pollywink.game;
using pollywink.game.stoneGenerators;
using pollywink.graphics;
using pollywink.graphics.layers;
using pollywink.loader;
using pollywink.location;
using pollywink.state;
using pollywink.ui;
using pollywink.ui.constructor.fonts;
using pollywink.ui.field;
using pollywink.windows;

namespace pollywink.configurations;

/// <summary>Says which classes this game puts in the place of the framework's.</summary>
public class PollywinkConfiguration : GameConfigurationBase
{
    protected override void internalConfigureCoreClasses()
    {
        injector.MapOne<DialogManager, PollywinkDialogManager>();
        injector.MapOne<BillingApi>();
        injector.MapOne<LevelTopHelper>();
        injector.MapOne<GameInitScenario>("social");
        injector.MapOne<GameInitScenario, GameInitScenarioMobile>("mobile");
        injector.MapOne<GameInitScenario>();
        injector.MapOne<StateManager, PollywinkStateManager>();
        injector.MapOne<CoreLoader, PollywinkCoreLoader>();
        injector.MapOne<LocationFactory, PollywinkLocationFactory>();
        injector.MapOne<StoneAssets, PollywinkStoneAssets>();
        injector.MapOne<IGameConstants, PollywinkGameConstants>();
        injector.MapOne<ITutorialManager, TutorialConstructor>();
        injector.MapOne<TutorialStepsFactory>();
        injector.MapOne<QuestManager>();
        injector.MapOne<DailyBonusHelper>();
        injector.MapOne<SoundManager>();
        injector.MapOne<ITutorialMessage, TutorialMessage>();
        injector.MapOne<DowntimeController>();
        injector.MapOne<BitmapFontsManager, PollywinkBitmapFontsManager>();
        injector.MapOne<LocationDownloader>();
        injector.MapOne<LevelsManager>();
        injector.MapOne<BillingItemManager>();
        injector.MapValue(typeof(GameContextConfig), typeof(GameContextConfig), GameContextConfig.CONFIG_CLASS);
    }

    protected override void internalConfigureLogicClasses() => injector.MapNew<ScoreController, PollywinkScoreController>();

    protected override void internalConfigureUIClasses()
    {
        injector.MapNew<FieldWrapper>();
        injector.MapNew<StoneViewClassMap, PollywinkStoneViewClassMap>();
        injector.MapNew<EffectsLayer, PollywinkEffectsLayer>();
        injector.MapNew<RewardEffectsLayer, PollywinkRewardEffectsLayer>();
        injector.MapNew<SwapblockLayer, PollywinkSwapblockLayer>();
        injector.MapNew<IRewardsIconHelper, PollywinkRewardsIconHelper>();
    }

    protected override void internalConfigureMatch3LogicClasses()
    {
        _gameInjector.MapOne<CombinationFinder>();
        _gameInjector.MapOne<CombinationHintFinder>();
        _gameInjector.MapOne<AbstractStonePathfinder, StepStonePathFinder>();
        _gameInjector.MapOne<BonusCollector>();
        _gameInjector.MapOne<HintsLayer>();
        _gameInjector.MapOne<BoosterController, PollywinkBoosterController>();
        _gameInjector.MapOne<CellsLayer>();
        _gameInjector.MapOne<DropArrowLayer>();
        _gameInjector.MapOne<FieldBorder, PollywinkFieldBorder>();
        _gameInjector.MapOne<ScoreLayer, PollywinkScoreLayer>();
        _gameInjector.MapOne<SpecialDropArrowFactory, PollywinkSpecialDropArrowFactory>();
        _gameInjector.MapOne<RuneEscapeLayer, EmptyRuneEscapeLayer>();
        _gameInjector.MapOne<CharacterController, AbsentCharacterController>();
        _gameInjector.MapOne<UpPanelLayer>();
        _gameInjector.MapOne<StoneGenerator, PollywinkStoneGenerator>();
        _gameInjector.MapOne<IGameFieldUI, PollywinkGameFieldUI>();
        _gameInjector.MapOne<SquareAnimations, EmptySquareAnimations>();
        _gameInjector.MapOne<SuperStoneAnimations, EmptySuperStoneAnimations>();
        _gameInjector.MapOne<BonusGenerator>();
        _gameInjector.MapOne<RandomGenerator>();
        _gameInjector.MapOne<SandAnimations, EmptySandAnimations>();
    }
}
