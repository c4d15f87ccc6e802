using pellatrove.game.core.controllers.activation;
using pellatrove.game.data;
using pellatrove.game.stonesComponents;

namespace pellatrove.game.core.controllers.platform;

/// <summary>A rigid group of cells that travels over the board.</summary>
public class Platform : ITimed, IActivated
{
    /// <summary>Which way round it turns; 0 for a platform that travels along a path.</summary>
    readonly int _rotation;

    protected readonly List<GameCell> _union;
    protected readonly List<Position> _path;
    protected int _currentIndex;

    /// <param name="cell">Its own cell, around which it may turn.</param>
    public Platform(GameCell cell, PlatformData data)
    {
        (this.cell, this.data) = (cell, data);
        var start = new Position(cell.posX, cell.posY);
        key = FormattableString.Invariant($"{data.id}_{start.x}_{start.y}");
        _union = [cell];
        _path = [start, .. data.path];
        _rotation = data.typeMove switch { TypeMove.CLOCKWISE => 1, TypeMove.ANTICLOCKWISE => -1, _ => 0 };
    }

    /// <summary>Tells it from the other platforms of the level.</summary>
    public virtual string key { get; }

    public virtual GameCell cell { get; }
    public virtual PlatformData data { get; }

    /// <summary>All its cells, the own one first. They travel, so this is always where the platform is.</summary>
    public virtual List<GameCell> union => _union;

    /// <summary>Where the own cell goes, from its start on.</summary>
    public virtual List<Position> path => _path;

    /// <summary>The steps taken since the level began.</summary>
    public virtual int currentIndex => _currentIndex;

    public int id => data.id;
    public int typeActivation => data.typeActivation;
    public List<int> period => data.period;
    public List<int> backwardPeriod => data.backwardPeriod;
    public bool isReturning => TypeMove.isReturning(currentIndex, path.Count, data.typeMove);
    public bool backward { get; set; }

    public bool isTurning => _rotation != 0;

    /// <summary>The turn of each step, in radians.</summary>
    public float inTheta => MathF.PI / 2 * quarters;

    /// <summary>The same in quarters, clockwise above 0.</summary>
    public int quarters => data.speed * _rotation;

    // The present move

    /// <summary>How often another platform was in its way.</summary>
    public int collision;

    /// <summary>The step that is being looked at; -1 before the first.</summary>
    public int movedCount;

    /// <summary>Where the cells were before the last move, in the order of <see cref="union"/>.</summary>
    public virtual List<Position> previousPositions { get; private set; } = [];

    /// <summary>The steps that it is going to take: where each cell is after it, in the order of <see cref="union"/>.</summary>
    public virtual List<List<Position>> moveCandidates { get; } = [];

    public virtual void addUnion(GameCell cell) => _union.Add(cell);

    /// <summary>It stays where it is.</summary>
    public virtual void reset()
    {
        collision = 0;
        moveCandidates.Clear();
        previousPositions = [];
    }

    public virtual void addMoveCandidates(List<Position> candidate) => moveCandidates.Add(candidate);

    public virtual void setPreviousPositions(List<Position> positions) => previousPositions = positions;

    public virtual void incrementCurrentIndex() => _currentIndex += moveCandidates.Count;
}
