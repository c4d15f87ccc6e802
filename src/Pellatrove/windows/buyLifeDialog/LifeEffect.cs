using System;
using quorlin.display;

namespace pellatrove.windows.buyLifeDialog;

/// <summary>A life that flies to the player.</summary>
[NotBuiltYet]
public class LifeEffect
{
    public virtual void configure(DisplayObject targetFrom, DisplayObject targetTo, float fromX, float fromY, float toX, float toY) { }

    /// <param name="delay">How long it flies, in seconds.</param>
    public virtual void animate(float delay, Action? onCompleted) => onCompleted?.Invoke();

    public virtual void destroy() { }
}
