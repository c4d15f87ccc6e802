/*
 * Fixes the order in which a variant's classes are mapped and checked. Each public configure
 * method first runs the abstract method in which a subclass does its mapping, then asks an
 * injector about the types the game relies on and throws at the first that is missing or mapped in
 * the wrong way. The core, UI and logic steps ask the application's injector, which has to be
 * injected before they are called. The match-3 step asks the injector it is given for the level.
 */
using injection;
using pellatrove.billing;
using pellatrove.booster;
using pellatrove.domain;
using pellatrove.domain.top;
using pellatrove.game;
using pellatrove.game.pathFinders;
using pellatrove.game.quests;
using pellatrove.game.stoneGenerators;
using pellatrove.graphics;
using pellatrove.graphics.fish;
using pellatrove.graphics.layers;
using pellatrove.loader;
using pellatrove.location;
using pellatrove.sound;
using pellatrove.state;
using pellatrove.tutorial;
using pellatrove.ui.constructor.fonts;
using pellatrove.ui.field.interfaces;
using pellatrove.windows.dialogManager;
using vantex.errors;

namespace pellatrove.configurations;

/// <summary>Has a variant map its classes, and sees to it that nothing is missing before a player finds out.</summary>
public abstract class GameConfigurationBase : IGameConfiguration
{
    /// <summary>
    /// Each pair has to be mapped to one shared object under exactly this name, and an empty name
    /// means the unnamed mapping. GameInitScenario stands here twice because its "social" and
    /// "mobile" mappings are looked up separately, so a variant with only one of them fails.
    /// </summary>
    static readonly (Type type, string name)[] CORE =
    [
        (typeof(DialogManager), ""), (typeof(BillingApi), ""), (typeof(LevelTopHelper), ""), (typeof(GameInitScenario), "social"),
        (typeof(GameInitScenario), "mobile"), (typeof(StateManager), ""), (typeof(QuestManager), ""), (typeof(SoundManager), ""),
        (typeof(DailyBonusHelper), ""), (typeof(CoreLoader), ""), (typeof(LocationFactory), ""), (typeof(StoneAssets), ""),
        (typeof(IGameConstants), ""), (typeof(ITutorialManager), ""), (typeof(BitmapFontsManager), ""), (typeof(ITutorialMessage), ""),
        (typeof(LocationDownloader), ""), (typeof(LevelsManager), ""), (typeof(BillingItemManager), ""),
    ];

    /// <summary>
    /// These are looked up in the level's injector and need only be mapped there; one shared object
    /// passes as well as a new one for each request.
    /// </summary>
    static readonly Type[] MATCH3 =
    [
        typeof(CombinationFinder), typeof(CombinationHintFinder), typeof(AbstractStonePathfinder), typeof(BonusCollector),
        typeof(HintsLayer), typeof(BoosterController), typeof(FieldBorder), typeof(ScoreLayer), typeof(StoneGenerator),
        typeof(IGameFieldUI), typeof(SquareAnimations), typeof(SuperStoneAnimations), typeof(SandAnimations), typeof(DropArrowLayer),
    ];

    /// <summary>The application's.</summary>
    [Injected] protected IInjector injector;

    /// <summary>That of the level which is being built.</summary>
    protected IInjector _gameInjector;

    public virtual void configureCoreClasses()
    {
        internalConfigureCoreClasses();
        foreach (var (type, name) in CORE) checkSingletonMapping(type, name);
    }

    public virtual void configureMatch3LogicClasses(IInjector gameInjector)
    {
        // Has to come before the check, which reads this field and not the parameter. Each call
        // replaces the injector of the level before.
        _gameInjector = gameInjector;
        internalConfigureMatch3LogicClasses();
        foreach (var type in MATCH3) checkMappingGame(type);
    }

    public virtual void configureUIClasses()
    {
        internalConfigureUIClasses();
        // Both types must give a new object on each request, so mapping either to a single object
        // throws just as a missing mapping does.
        checkMapping(typeof(FieldWrapper));
        checkMapping(typeof(StoneViewClassMap));
    }

    public virtual void configureLogicClasses()
    {
        internalConfigureLogicClasses();
        checkMapping(typeof(ScoreController));
    }

    protected abstract void internalConfigureCoreClasses();
    protected abstract void internalConfigureMatch3LogicClasses();
    protected abstract void internalConfigureUIClasses();
    protected abstract void internalConfigureLogicClasses();

    /// <summary>There must be a new object for everyone who asks.</summary>
    protected virtual void checkMapping(Type cls, string? name = null)
    {
        // Any kind other than these two matches no case and passes. A null name is looked up as
        // the empty one.
        switch (injector.KindOf(cls, name ?? ""))
        {
            case MappingKind.None: throw new Error($"Critical ! No mapping for {cls}|{name}");
            case MappingKind.OneObject: throw new Error($"Critical !{cls}|{name} has Singleton mapping, but must map toType");
        }
    }

    protected virtual void checkSingletonMapping(Type cls, string? name = null)
    {
        // Stricter than checkMapping: a type that is mapped, but not to one object, throws here
        // too.
        if (injector.KindOf(cls, name ?? "") != MappingKind.OneObject)
            throw new Error($"Critical ! No singleton mapping for {cls}|{name}");
    }

    protected virtual void checkMappingGame(Type cls, string? name = null)
    {
        if (_gameInjector.KindOf(cls, name ?? "") == MappingKind.None)
            throw new Error($"Critical ! No Game mapping for {cls}|{name}");
    }
}
