using quorlin.display;
using vantex.geom;

namespace pellatrove.state;

/// <summary>Makes a screen of something that is shown already.</summary>
public class PreloaderState(DisplayObjectContainer container) : GameState
{
    public const string STATE_NAME = PRELOADER_STATE;

    public override string stateName => STATE_NAME;
    public override DisplayObjectContainer container { get; } = container;
    public override Rectangle stateBounds => container.getBounds(container);
}
