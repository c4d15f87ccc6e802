using pellatrove.game.core.controllers.swapblock;
using pellatrove.graphics.layers;

namespace pellatrove.graphics.wrapperAnimators;

/// <summary>Carries a fence along the way of its last move.</summary>
public class SwapblockAnimator : CellsPathAnimator
{
    protected readonly Swapblock _swapblock;

    public SwapblockAnimator(Swapblock swapblock, SwapblockLayer swapblockLayer, CellsLayer cellsLayer) : base(cellsLayer)
    {
        _swapblock = swapblock;
        var view = swapblockLayer.getSwapblockView(swapblock.data);
        _views[view] = new ViewPoint(view.x, view.y, swapblockLayer.getRevert());
        var path = swapblock.path;
        for (var i = 1; i < path.Count; i++) addStretch(path[i - 1].posX, path[i - 1].posY, path[i].posX, path[i].posY);
    }

    /// <summary>In seconds. Long ways are travelled faster.</summary>
    public virtual float getTime() => MathF.Sqrt(getDistance()) * _swapblock.data.speedTime / 1000;
}
