namespace pellatrove.game.stonesComponents;

/// <summary>One step of a stone that travels over the board.</summary>
public class MotionSwaps(GameCell? currentCell, GameCell nextCell, int motionType, int motionPause)
{
    public string? typeLine;

    /// <summary>The stone that has taken the place of the traveller, and whether it has vanished there.</summary>
    public GameStone? partner;
    public bool isPartnerGone;

    protected GameCell? _currentCell = currentCell;
    protected GameCell _nextCell = nextCell;
    protected int _motionType = motionType;
    protected int _motionPause = motionPause;
    protected bool _blocked;

    public virtual void blocked(bool value) => _blocked = value;

    public virtual GameCell? getCurrentCell() => _currentCell;

    public virtual GameCell getNextCell() => _nextCell;

    public virtual int getMotionType() => _motionType;

    public virtual int getMotionPause() => _motionPause;

    public virtual bool getBlocked() => _blocked;
}
