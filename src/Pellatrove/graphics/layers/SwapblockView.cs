using pellatrove.game;
using pellatrove.game.core.controllers.swapblock;
using quorlin.display;

namespace pellatrove.graphics.layers;

/// <summary>A fence: a piece for each side of its cell that it closes.</summary>
public class SwapblockView : Sprite
{
    /// <summary>One that stays.</summary>
    public const string STATIC = "SwapblockStatic";

    /// <summary>One that wanders.</summary>
    public const string DYNAMIC = "SwapblockDynamic";

    /// <summary>From the middle of a cell to its side, in pixels.</summary>
    public const int RADIUS = 32;

    protected readonly Swapblock _swapblock;

    /// <summary>Where it is seen to be; a move ends later on the screen than on the board.</summary>
    public GameCell cell;

    public SwapblockView(Swapblock swapblock)
    {
        _swapblock = swapblock;
        cell = swapblock.currentCell;
        foreach (var direction in swapblock.data.conformation.Keys) createCellGraphic(direction, getEffectName());
    }

    public virtual Swapblock getSwapblock() => _swapblock;

    public virtual string getEffectName() => _swapblock.data.movable ? DYNAMIC : STATIC;

    /// <summary>The picture lies at the lower side, and is turned to the others.</summary>
    public virtual EffectAnimation createCellGraphic(Direction direction, string effectName)
    {
        var piece = EffectsPool.getFromPool(effectName, loop: true);
        (piece.x, piece.y) = (direction.x * RADIUS, direction.y * RADIUS);
        piece.rotation = (float)direction.rotation;
        addChild(piece);
        return piece;
    }
}
