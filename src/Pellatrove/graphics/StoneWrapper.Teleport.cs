using pellatrove.game;
using pellatrove.game.pathFinders;
using pellatrove.graphics.gfx;
using pellatrove.graphics.layers;
using vantex.geom;

namespace pellatrove.graphics;

/// <remarks>
/// This part is about the way through a teleport: a double goes into the entrance while the stone itself comes out of the exit,
/// and each shows only what is still, or already, in its cell.
/// </remarks>
public partial class StoneWrapper
{
    const float CELL = CellsLayer.CELL_SIZE;

    protected BaseStoneGfx? _fakeView;
    protected bool _clipped;
    protected Point _inTeleportStart = new(0, 0);
    protected Direction _teleportInDirection = Direction.EMPTY;
    protected Direction _teleportOutDirection = Direction.EMPTY;

    /// <summary>The double in the entrance.</summary>
    public virtual BaseStoneGfx? fakeView => _fakeView;

    /// <summary>Written from 0 to 1 while the stone passes. Always reads 0, so that every tween begins there.</summary>
    public virtual float teleportEffect
    {
        get => 0;
        set
        {
            if (_view == null || _fakeView == null) return;

            _fakeView.x = _inTeleportStart.x + _teleportInDirection.x * value * CELL;
            _fakeView.y = _inTeleportStart.y + _teleportInDirection.y * value * CELL;
            if (!_clipped) return;
            _fakeView.clipRect = rest(_teleportInDirection, value);
            clipRect = rest(_teleportOutDirection, 1 - value);
        }
    }

    /// <summary>What is left of a cell without a part, from 0 to 1, at the side that a direction points to.</summary>
    static Rectangle rest(Direction side, float without)
    {
        var (x, width) = restOfAxis(side.x, without);
        var (y, height) = restOfAxis(side.y, without);
        return new Rectangle(x, y, width, height);
    }

    static (float start, float length) restOfAxis(int side, float without) => side switch
    {
        0 => (-CELL / 2, CELL),
        < 0 => (without * CELL - CELL / 2, (1 - without) * CELL),
        _ => (-CELL / 2, (1 - without) * CELL),
    };

    /// <summary>Leaves a double in the entrance and jumps to the exit.</summary>
    public virtual void createFakeTeleportView(PathItem target, bool clipped)
    {
        _clipped = clipped;
        createFakeView();
        if (_fakeView != null) (_fakeView.x, _fakeView.y) = (x, y);
        _inTeleportStart = new Point(x, y);
        _teleportInDirection = target.teleportInDirection ?? Direction.EMPTY;
        _teleportOutDirection = target.teleportOutDirection ?? Direction.EMPTY;
        (x, y) = (target.x, target.y);
        teleportEffect = 0;
    }

    public virtual void createFakeView()
    {
        if (_view == null || _fakeView != null || clone() is not { } copy) return;

        _fakeView = copy;
        copy.updateMirrored(_view.mirrored, immediately: true);
        parent?.addChild(copy);
        if (_clipped) copy.clipRect = clipRect = rest(Direction.EMPTY, 0);
    }

    public virtual void completeTeleportEffect()
    {
        if (_fakeView == null) return;

        if (_clipped) _fakeView.clipRect = clipRect = null;
        _fakeView.removeFromParent(dispose: true);
        _fakeView = null;
    }
}
