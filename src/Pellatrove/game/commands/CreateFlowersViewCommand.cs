using injection;
using pellatrove.game.selector;
using pellatrove.graphics;
using pellatrove.graphics.gfx;
using pellatrove.graphics.layers;

namespace pellatrove.game.commands;

/// <summary>Lets a flower blossom, or else all of the window that have not done so yet.</summary>
public class CreateFlowersViewCommand : ICommand
{
    /// <summary>Seconds until the flowers of a new window blossom.</summary>
    const float DELAY = 0.5f;

    [Injected] protected GameField _field;
    [Injected] protected IStoneLayer _stoneLayer;
    [Injected] protected GameEvent _event;

    public virtual void execute()
    {
        if (_event.data is GameStone flower)
        {
            if (StoneSelector.FLOWER_NO_CREATED.checkStone(flower)) play(flower, 0);
            return;
        }
        foreach (var stone in _field.selectStones(StoneSelector.FLOWER_NO_CREATED, SelectType.ACTIVE_FIELD)) play(stone, DELAY);
    }

    protected virtual void play(GameStone stone, float delay)
    {
        stone.flowerColors!.created = true;
        _stoneLayer.getStoneWrapper(stone)?.view?.playAnimation(new PlayAnimationData(FlowerGfx.CREATE, delay));
    }
}
