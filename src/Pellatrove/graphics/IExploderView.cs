using pellatrove.game;

namespace pellatrove.graphics;

/// <summary>Shows explosion steps, and answers each with <see cref="GameEvent.EXPLOSION_VIEW_COMPLETE"/>.</summary>
public interface IExploderView
{
    /// <summary>Shows explosions that no combination has made.</summary>
    void startAnimationExplosions(List<Explosion> explosions);
}
