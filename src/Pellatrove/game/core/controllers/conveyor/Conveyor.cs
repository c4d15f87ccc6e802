using pellatrove.game.core.controllers.activation;
using pellatrove.game.data;
using pellatrove.game.stonesComponents;

namespace pellatrove.game.core.controllers.conveyor;

/// <summary>
/// A belt over cells of the board, which carries all that lies on them. After its last cell comes the first, beside it or through
/// portals.
/// </summary>
public class Conveyor : ITimed, IActivated
{
    protected readonly Dictionary<GameCell, Direction> _portalsIn = [];
    protected readonly Dictionary<GameCell, Direction> _portalsOut = [];

    public Conveyor(GameCell cell, ConveyorData data)
    {
        (this.cell, this.data) = (cell, data);
        key = FormattableString.Invariant($"{data.id}_{cell.posX}_{cell.posY}");
        path = [new Position(cell.posX, cell.posY), .. data.path];
        period = [data.period];
    }

    public virtual string key { get; }
    public int id => data.id;
    public int typeActivation => data.typeActivation;
    public List<int> period { get; }
    public List<int> backwardPeriod => [];
    public bool isReturning => false;
    public bool backward { get; set; }

    /// <summary>The first one.</summary>
    public virtual GameCell cell { get; }

    public virtual ConveyorData data { get; }

    /// <summary>The places of all its cells.</summary>
    public virtual List<Position> path { get; }

    /// <summary>All its cells, in the order of <see cref="path"/>.</summary>
    public virtual List<GameCell> union { get; } = [];

    public virtual void addUnion(GameCell cell) => union.Add(cell);

    /// <summary>By how many cells it has moved last.</summary>
    public int steps;

    // Portals

    /// <param name="direction">Where stones leave the belt.</param>
    public virtual void addPortalIn(GameCell cell, Direction direction) => _portalsIn[cell] = direction;

    /// <param name="direction">Where stones come from.</param>
    public virtual void addPortalOut(GameCell cell, Direction direction) => _portalsOut[cell] = direction;

    /// <summary>None when stones don't leave the belt there.</summary>
    public virtual Direction? getPortalInDirection(GameCell cell) => _portalsIn.GetValueOrDefault(cell);

    /// <summary>None when stones don't come onto the belt there.</summary>
    public virtual Direction? getPortalOutDirection(GameCell cell) => _portalsOut.GetValueOrDefault(cell);
}
