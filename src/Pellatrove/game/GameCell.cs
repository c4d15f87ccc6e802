using pellatrove.game.data;
using pellatrove.game.stonesComponents;

namespace pellatrove.game;

/// <summary>One square of the board with its stone, its layers and the records of the mechanics that live on it.</summary>
/// <remarks>A layer at -1 never existed; at 0 it was cleared.</remarks>
public class GameCell
{
    int _iceLevel = -1;
    bool _activePoster;
    bool _isRuneEscape;
    ClimbData? _climb;
    List<CellSnapshot>? _snapshotsStash;
    readonly HashSet<AddedCellEffect> _addedViewEffect = [];

    public GameCell(int posX, int posY) => setPosition(posX, posY);

    // Place and stone

    public int posX { get; private set; }
    public int posY { get; private set; }

    /// <summary>The place is a hole and no part of the board.</summary>
    public bool isNull { get; set; }

    public GameStone? stone { get; private set; }

    public virtual void setPosition(int posX, int posY)
    {
        this.posX = posX;
        this.posY = posY;
    }

    public GameStone? getStone() => stone;

    /// <summary>Puts a stone here, whose own position stays as it is, and answers the one that stood here before.</summary>
    public virtual GameStone? putStone(GameStone? value)
    {
        var previous = stone;
        stone = value;
        return previous;
    }

    public virtual void dispose() => stone = null;

    // Layers

    /// <summary>At most 3.</summary>
    public int iceLevel
    {
        get => _iceLevel;
        set => _iceLevel = Math.Min(value, 3);
    }

    public int puddleLevel { get; set; } = -1;
    public int inkLevel { get; set; } = -1;
    public int inkCounter;

    public virtual bool hasIce() => _iceLevel > 0;
    public virtual bool hasPuddle() => puddleLevel > 0;
    public virtual bool hasInk() => inkLevel > 0;

    public virtual int getBlokersLevel() => Math.Max(_iceLevel, 0) + Math.Max(inkLevel, 0) + Math.Max(puddleLevel, 0);

    /// <summary>One hit takes one level off the topmost layer, or a key off a portal, and answers what happened.</summary>
    public virtual ConcreteEffect? explode()
    {
        if (hasInk())
        {
            if (--inkLevel == 0)
                inkCounter = 0;
            return ConcreteEffect.INK;
        }
        if (hasPuddle())
        {
            puddleLevel--;
            return ConcreteEffect.PUDDLE;
        }
        if (hasIce())
            return --_iceLevel == 0 ? ConcreteEffect.ICE_DESTROYED : ConcreteEffect.ICE;
        if (motionData is { keyCount: > 0 })
        {
            motionData.keyCount--;
            return ConcreteEffect.PORTAL_IN;
        }
        return null;
    }

    // Ways of falling

    /// <summary>The direction in which stones fall out of this cell.</summary>
    public Direction fallDirection { get; private set; } = Direction.BOTTOM;

    public int clinchId { get; private set; }
    public bool isClinch => clinchId > 0;

    /// <summary>Entrance and exit of a teleport have the same number; 0 is none.</summary>
    public int teleportInId;
    public int teleportOutId;

    public DropData? dropData;

    /// <summary>No stone passes from here across unused cells below.</summary>
    public bool blockEmptyFall;

    public bool hasExit { get; set; }

    public virtual void setDirection(Direction dirrection) => fallDirection = dirrection;
    public Direction getDirection() => fallDirection;
    public virtual void setClinch(int value) => clinchId = value;
    public virtual void setTeleportIn(int value) => teleportInId = value;
    public virtual void setTeleportOut(int value) => teleportOutId = value;
    public bool isTeleportIn() => teleportInId > 0;
    public bool isTeleportOut() => teleportOutId > 0;
    public bool hasDrop() => dropData != null;

    // Mechanics

    public MotionData? motionData;
    public PlatformData? platformData;
    public SwapblockDataContainer? swapblocks;
    public ConveyorData? conveyorData;
    public ColumnData? columnData;
    public bool platformUnion;
    public bool conveyorUnion;
    public bool platformEmpty;
    public bool conveyorEmpty;
    public bool mirror;

    public CellColor? cellColor { get; set; }

    /// <summary>The poster that starts at this cell.</summary>
    public Poster? poster { get; set; }

    /// <summary>Above 0, ghosts may appear here.</summary>
    public int ghostSpawn { get; set; }

    /// <summary>Above 0, the cell is part of a road.</summary>
    public int roadType { get; set; }

    public bool isRoad => roadType > 0;

    public virtual bool isMotion() => motionData != null;
    public virtual bool isPlatform() => platformData != null;
    public virtual bool platformOrUnion() => platformData != null || platformUnion;
    public virtual bool isConveyor() => conveyorData != null;
    public virtual bool isColumn() => columnData != null;
    public virtual bool workColumn() => columnData is { health: > 0 };
    public virtual bool hasSwapblocks() => swapblocks != null && swapblocks.hasSwapblocks();
    public bool isMirror() => mirror;
    public bool isGhostSpawn() => ghostSpawn > 0;

    /// <summary>A swap block keeps the player from swapping the stone out of the cell in this direction.</summary>
    public virtual bool swapBlocked(Direction direction) => hasSwapblocks() && swapblocks!.swapBlocked(direction);

    /// <summary>Runes leave the board here.</summary>
    public virtual bool isRuneEscape() => _isRuneEscape;
    public virtual void setRuneEscape(bool value) => _isRuneEscape = value;

    /// <summary>The cell is a covered part of a poster.</summary>
    public virtual bool getActivePoster() => _activePoster;
    public virtual void setActivePoster(bool value) => _activePoster = value;

    public virtual ClimbData? getClimb() => _climb;
    public virtual void setClimb(ClimbData? value) => _climb = value;

    /// <summary>Whether a ghost may appear here now.</summary>
    public virtual bool isAvailableForGhost()
    {
        if (!isGhostSpawn() || workColumn())
            return false;
        if (stone == null)
            return true;
        return !stone.stoneType.hinders.HasFlag(Hindered.GHOSTS)
            && !stone.isNet && !stone.isSand && !stone.isAmber && !stone.isInkElement;
    }

    // What views need to know

    /// <summary>The picture of the border around the cell, a <see cref="BorderType"/>.</summary>
    public int borderType;

    /// <summary>The turn of the cell's piece of road, in radians.</summary>
    public float platformRotation;

    public virtual void addAddedEffect(AddedCellEffect effect) => _addedViewEffect.Add(effect);
    public virtual bool existAddedEffect(AddedCellEffect effect) => _addedViewEffect.Contains(effect);
    public virtual void removeAddedEffect(AddedCellEffect effect) => _addedViewEffect.Remove(effect);

    // Saved states

    /// <summary>Saves the cell and its stone on top of the states already saved.</summary>
    public virtual CellSnapshot snapshotStashPush(string? reasonName)
    {
        var snapshot = new CellSnapshot(this, reasonName);
        (_snapshotsStash ??= []).Add(snapshot);
        return snapshot;
    }

    /// <summary>Brings back the newest state saved for this reason, or for any when none is given.</summary>
    public virtual bool snapshotStashPop(string? reasonName)
    {
        var index = findSnapshot(reasonName);
        if (index < 0)
            return false;
        var snapshot = _snapshotsStash![index];
        _snapshotsStash.RemoveAt(index);
        snapshot.applyToCell(this);
        return true;
    }

    public virtual bool isSnapshotStashExist(string? reasonName) => findSnapshot(reasonName) >= 0;

    int findSnapshot(string? reasonName) =>
        _snapshotsStash?.FindLastIndex(snapshot => reasonName == null || snapshot.reasonName == reasonName) ?? -1;
}
