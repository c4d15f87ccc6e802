namespace pellatrove.game.pathFinders;

/// <summary>A cell as a fall sees it: where its stone can go, and what it holds just now.</summary>
public class FallCell
{
    // Fixed during a fall

    public GameCell cell { get; private set; }

    /// <summary>The cell, or the exit of a teleport, to which a stone falls from here.</summary>
    public FallCell? next;

    /// <summary>The cells to which a stone slides when it can't fall, in the order in which it tries them.</summary>
    public FallCell? firstSide;
    public FallCell? secondSide;

    public bool isHole { get; private set; }

    /// <summary>A flower that nothing covers: stones fall across it.</summary>
    public bool isFlower { get; private set; }

    public bool canFallThru => isHole || isFlower;

    /// <summary>Stones may come through here on their straight way.</summary>
    public bool isPassable { get; private set; }

    public bool isVisible { get; private set; }

    /// <summary>New stones enter here.</summary>
    public bool isSpawn { get; private set; }

    bool _takesStones;

    // Changing

    public GameStone? stone => cell.stone;
    public bool hasMovable { get; private set; }
    public bool isFree { get; private set; }

    /// <summary>A stone will come here by falling straight, so that none slides in from the side.</summary>
    public bool isFed;

    /// <summary>The last search for a way across holes that came through here.</summary>
    public int search;

    /// <summary>The cell holds a stone that falls by itself.</summary>
    public bool canFall => hasMovable && !cell.workColumn();

    public void read(GameCell cell, Area window)
    {
        this.cell = cell;
        search = 0;
        isHole = cell.isNull;
        isSpawn = CellDropArrowType.hasDropArrow(cell.dropData);
        isVisible = !isHole && window.contains(cell.posX, cell.posY);
        hasMovable = stone?.isMovable() == true;

        var isEmpty = stone is { underMotion: false } && stone.getStoneType() == StoneType.EMPTY;
        isFlower = stone?.stoneType == StoneType.FLOWER && stone.getBlockersLevel() == 0;
        isPassable = canFallThru || isEmpty || hasMovable;
        _takesStones = !isHole && !cell.workColumn();
        isFree = _takesStones && isEmpty && stone!.allowedMove;
    }

    /// <summary>A stone has come here.</summary>
    public void fill()
    {
        isFree = false;
        isPassable = hasMovable = stone!.isMovable();
    }

    /// <summary>The stone has gone.</summary>
    public void clear()
    {
        isFree = _takesStones;
        hasMovable = false;
    }
}
