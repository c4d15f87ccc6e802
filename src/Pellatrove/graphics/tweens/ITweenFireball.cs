using quorlin.display;
using vantex.geom;

namespace pellatrove.graphics.tweens;

/// <summary>Throws an animation that is already playing across the board. One object serves one throw.</summary>
public interface ITweenFireball
{
    /// <summary>Seconds that the throw lasts, known as soon as it has started.</summary>
    float duration { get; }

    /// <summary>What is thrown; none after its arrival.</summary>
    DisplayObject? gfx { get; }

    /// <param name="explosionCallback">Runs on arrival, when the animation is gone.</param>
    /// <param name="tweenData">What the kind of throw needs to know besides.</param>
    void start(DisplayObject target, Point pointFrom, Point pointTo, Action? explosionCallback, object? tweenData = null);
}
