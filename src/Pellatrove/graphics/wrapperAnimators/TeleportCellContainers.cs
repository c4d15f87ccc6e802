using pellatrove.game;
using pellatrove.game.pathFinders;
using pellatrove.graphics.layers;
using quorlin.display;
using vantex.geom;

namespace pellatrove.graphics.wrapperAnimators;

/// <summary>Shows what passes a portal only as far as it lies in a cell.</summary>
/// <param name="portal">The side of the cell behind which nothing is seen.</param>
public abstract class TeleportCellContainerBase(int posX, int posY, Direction portal) : Sprite
{
    protected const int CELL = CellsLayer.CELL_SIZE;

    /// <summary>By how much pictures may be larger than their cell.</summary>
    const int MARGIN = CELL / 2;

    /// <summary>Written from 0 to 1 while the pictures pass.</summary>
    public virtual float teleportEffect
    {
        set => setProgressView(value);
    }

    public virtual void start() => clipRect = getBoundsRect();

    public virtual void setProgressView(float progress) { }

    /// <summary>What is seen of the board.</summary>
    public virtual Rectangle getBoundsRect()
    {
        int left = portal.x < 0 ? 0 : MARGIN, right = portal.x > 0 ? 0 : MARGIN;
        int top = portal.y < 0 ? 0 : MARGIN, bottom = portal.y > 0 ? 0 : MARGIN;
        return new Rectangle(CELL * posX - left, CELL * posY - top, left + CELL + right, top + CELL + bottom);
    }

    public virtual void completeTeleportEffect() => removeFromParent(dispose: true);
}

/// <summary>Lets doubles leave through a portal.</summary>
public class TeleportCellInContainer(PathItem step) : TeleportCellContainerBase(step.inX, step.inY, step.teleportInDirection!)
{
    /// <summary>Moves the pictures, but not what is seen of the board.</summary>
    public override void setProgressView(float progress)
    {
        var window = getBoundsRect();
        (x, y) = (CELL * step.teleportInDirection!.x * progress, CELL * step.teleportInDirection.y * progress);
        clipRect = new Rectangle(window.x - x, window.y - y, window.width, window.height);
    }
}

/// <summary>Lets pictures come in through a portal; who carries them moves them.</summary>
/// <param name="views">Where they belong.</param>
public class TeleportCellOutContainer(PathItem step, Dictionary<DisplayObject, ViewPoint> views) : TeleportCellContainerBase(
    step.posX - step.teleportOutDirection!.x, step.posY - step.teleportOutDirection.y, step.teleportOutDirection)
{
    public override void completeTeleportEffect()
    {
        revertCellContainer();
        base.completeTeleportEffect();
    }

    public virtual void revertCellContainer()
    {
        foreach (var (view, start) in views)
            if (view.parent == this) start.parent!.addChildAt(view, start.childIndex);
    }
}
