using injection;
using pellatrove.game.core.controllers.platform;

namespace pellatrove.game.core.controllers.activation;

/// <summary>All the rules by which the platforms of a board move, or its belts.</summary>
public class ActivationRules<T> where T : class, ITimed, IActivated
{
    readonly PeriodicalActivationChecker<T> _periods;
    readonly TrigerActivationChecker<T> _trigers;
    readonly ActivityActivationChecker<T> _activity;

    public ActivationRules(IInjector injector,
        PeriodicalActivationChecker<T> periods, TrigerActivationChecker<T> trigers, ActivityActivationChecker<T> activity)
    {
        (_periods, _trigers, _activity) = (periods, trigers, activity);
        foreach (var rule in all) injector.injectInto(rule);
    }

    ActivationChecker<T>[] all => [_periods, _trigers, _activity];

    /// <summary>Whoever doesn't say what it waits for goes by the number of moves.</summary>
    public ActivationChecker<T> getChecker(T mover) => mover.typeActivation switch
    {
        PlatformTypeActivation.TRIGER => _trigers,
        PlatformTypeActivation.ACTIVITY => _activity,
        _ => _periods,
    };

    public void updateExplosions(List<Explosion> explosions) => _activity.updateExplosions(explosions);

    /// <inheritdoc cref="ActivationChecker{T}.clear"/>
    public void clearCheckers()
    {
        foreach (var rule in all) rule.clear();
    }
}
