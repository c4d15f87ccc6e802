using injection;
using pellatrove.graphics;
using pellatrove.graphics.layers;

namespace pellatrove.game.commands;

/// <summary>Lets the pictures of some stones play their short animation.</summary>
public class PlayOnceAnimationCommand : ICommand
{
    [Injected] protected IStoneLayer _stoneLayer;
    [Injected] protected GameEvent _event;

    public virtual void execute()
    {
        foreach (var stone in (List<GameStone>)_event.data!) _stoneLayer.getStoneWrapper(stone)?.playOnceAnimation();
    }
}
