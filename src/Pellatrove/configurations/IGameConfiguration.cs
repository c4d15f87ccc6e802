using injection;

namespace pellatrove.configurations;

/// <summary>Maps the classes that a variant of the game puts in the place of the framework's.</summary>
public interface IGameConfiguration
{
    /// <summary>Called for each level, with its injector.</summary>
    void configureMatch3LogicClasses(IInjector gameInjector);

    // Called once, for the application. Levels that nobody sees have none.
    void configureCoreClasses() { }
    void configureLogicClasses() { }
    void configureUIClasses() { }
}
