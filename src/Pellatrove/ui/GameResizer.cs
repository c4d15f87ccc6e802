using vantex.events;

namespace pellatrove.ui;

/// <summary>Fits the game into its window.</summary>
[NotBuiltYet]
public class GameResizer : EventDispatcher
{
    public virtual void init() { }

    public virtual void resize(double width, double height) { }
}
