using pellatrove.game;
using pellatrove.game.pathFinders;
using pellatrove.graphics.layers;
using quorlin.display;
using vantex.geom;

namespace pellatrove.graphics.wrapperAnimators;

/// <summary>Shows what passes a portal only as far as it lies in a cell.</summary>
public abstract class TeleportCellContainerBase : Sprite
{
    protected const int CELL = CellsLayer.CELL_SIZE;

    /// <summary>By how much pictures may be larger than their cell.</summary>
    const int MARGIN = CELL / 2;

    readonly Rectangle _window;

    /// <param name="portal">The side of the cell behind which nothing is seen.</param>
    protected TeleportCellContainerBase(int posX, int posY, Direction portal)
    {
        int left = portal.x < 0 ? 0 : MARGIN, right = portal.x > 0 ? 0 : MARGIN;
        int top = portal.y < 0 ? 0 : MARGIN, bottom = portal.y > 0 ? 0 : MARGIN;
        _window = new Rectangle(CELL * posX - left, CELL * posY - top, left + CELL + right, top + CELL + bottom);
        clipRect = _window;
    }

    /// <summary>Written from 0 to 1 while the pictures pass.</summary>
    public virtual float teleportEffect
    {
        set { }
    }

    /// <summary>Moves the pictures, but not what is seen of the board.</summary>
    protected void shift(float x, float y)
    {
        (this.x, this.y) = (x, y);
        clipRect = new Rectangle(_window.x - x, _window.y - y, _window.width, _window.height);
    }
}

/// <summary>Lets doubles leave through a portal.</summary>
public class TeleportCellInContainer(PathItem step) : TeleportCellContainerBase(step.inX, step.inY, step.teleportInDirection!)
{
    public override float teleportEffect
    {
        set => shift(CELL * step.teleportInDirection!.x * value, CELL * step.teleportInDirection.y * value);
    }
}

/// <summary>Lets pictures come in through a portal; who carries them moves them.</summary>
public class TeleportCellOutContainer(PathItem step) : TeleportCellContainerBase(
    step.posX - step.teleportOutDirection!.x, step.posY - step.teleportOutDirection.y, step.teleportOutDirection);
