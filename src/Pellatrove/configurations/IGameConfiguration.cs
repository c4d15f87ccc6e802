using injection;

namespace pellatrove.configurations;

/// <summary>Maps the classes that a variant of the game puts in the place of the framework's.</summary>
[NotBuiltYet]
public interface IGameConfiguration
{
    /// <summary>Called for each level, with its injector.</summary>
    void configureMatch3LogicClasses(IInjector gameInjector);
}
