/*
 * Has the chest controller update the chests of the field, then hands the data of each chest to
 * its picture. The order matters, as the pictures would otherwise get the data from before the
 * update.
 */
using injection;
using pellatrove.game.controllers;
using pellatrove.game.selector;
using pellatrove.game.stoneGenerators;
using pellatrove.graphics.gfx;
using pellatrove.graphics.layers;

namespace pellatrove.game.commands;

/// <summary>Fills the chests, and shows what they hold.</summary>
public class UpdateChestCommand : ICommand
{
    [Injected] protected GameField _field;
    [Injected] protected IStoneLayer _stoneLayer;
    [Injected] protected ChestController _chestController;
    [Injected] protected GeneratorContainer _generator;

    public virtual void execute()
    {
        _chestController.updateChests(_field, _generator);
        // Only chests in the active field are refreshed, and one without a wrapper, or whose view
        // is no ChestGfx, is passed over.
        foreach (var chest in _field.selectStones(StoneSelector.CHEST, SelectType.ACTIVE_FIELD))
            (_stoneLayer.getStoneWrapper(chest)?.view as ChestGfx)?.setChestData(chest.chestData);
    }
}
