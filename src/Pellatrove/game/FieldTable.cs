using injection;
using pellatrove.game.camera;
using pellatrove.game.generators;
using pellatrove.matrix;
using vantex.geom;

namespace pellatrove.game;

/// <summary>The grid of cells of a level, and the selections that every rule of the game makes on it.</summary>
public partial class FieldTable
{
    public const int DEFAULT_WIDHT = 9;
    public const int DEFAULT_HEIGHT = 9;

    [Injected] protected StoneCounter _stoneCounter;
    [Injected] protected RandomGenerator _random;

    protected Table<GameCell> _cells = new(0, 0);
    protected int _activeWidth;
    protected int _activeHeight;

    public FieldTable() => resize(DEFAULT_WIDHT, DEFAULT_HEIGHT);

    // Size and window

    public int width => _cells.width;
    public int height => _cells.height;
    public Table<GameCell> cells => _cells;

    /// <summary>The cells through which runes leave the board, in the level's order.</summary>
    public List<GameCell> runeEscapeCells { get; } = [];

    /// <summary>The whole table.</summary>
    public Area area { get; private set; } = new(0, 0, 0, 0);

    /// <summary>The window in play; empty before <see cref="setActiveSize"/>. It may reach over the edge of the table.</summary>
    public Area activeArea { get; private set; } = new(0, 0, 0, 0);

    /// <summary>The smallest rectangle around the level's cells that are no holes.</summary>
    public Area playableArea { get; private set; } = new(0, 0, 0, 0);

    /// <summary>Stands on the middle cell of the window.</summary>
    public CameraItem currentCamera { get; private set; } = new(0, 0, null);

    /// <summary>Fills a table of the new size with new cells; without a reset, the cells inside both sizes stay.</summary>
    public virtual void resize(int width, int height, bool reset = true)
    {
        var former = _cells;
        _cells = new Table<GameCell>(width, height);
        if (!reset) takeOver(former);
        disposeCells(former);
        if (reset) fillCells();

        _skipTable = new Table<GameStone>(width, height);
        area = new Area(0, 0, width, height);
        playableArea = area.clone();
    }

    /// <summary>Puts a new cell with a stone still to be coloured in every place.</summary>
    public virtual void fillCells()
    {
        runeEscapeCells.Clear();
        for (var x = 0; x < width; x++)
            for (var y = 0; y < height; y++)
            {
                var cell = new GameCell(x, y);
                cell.putStone(new GameStone(StoneType.RANDOM, x, y));
                _cells.putItem(x, y, cell);
            }
    }

    public virtual void setActiveSize(int activeWidth, int activeHeight)
    {
        _activeWidth = Math.Max(1, Math.Min(activeWidth, width));
        _activeHeight = Math.Max(1, Math.Min(activeHeight, height));
        setCamera(new CameraItem(width / 2, height / 2, null));
    }

    public virtual void setCamera(CameraItem camera)
    {
        currentCamera = camera;
        updateActiveArea();
    }

    /// <summary>A window of even size reaches one cell further to the left, or up, than to the right, or down.</summary>
    public virtual void updateActiveArea()
    {
        var left = currentCamera.posX - _activeWidth / 2;
        var top = currentCamera.posY - _activeHeight / 2;
        activeArea = new Area(left, top, left + _activeWidth, top + _activeHeight);
    }

    /// <summary>The bounding box, in cells, of what the window shows of the board.</summary>
    public virtual Rectangle getAreaRect()
    {
        var box = new CellBox();
        var (left, top, right, bottom) = clip(area, SelectType.ACTIVE_FIELD);
        for (var x = left; x < right; x++)
            for (var y = top; y < bottom; y++)
                if (getCell(x, y) is { isNull: false }) box.add(x, y);
        return new Rectangle(box.left, box.top, box.right - box.left, box.bottom - box.top);
    }

    public virtual void dispose() => disposeCells(_cells);

    void takeOver(Table<GameCell> former)
    {
        for (var x = 0; x < width; x++)
            for (var y = 0; y < height; y++)
                _cells.putItem(x, y, former.putItem(x, y, null) ?? new GameCell(x, y));
    }

    static void disposeCells(Table<GameCell> cells)
    {
        for (var x = 0; x < cells.width; x++)
            for (var y = 0; y < cells.height; y++)
                cells.putItem(x, y, null)?.dispose();
    }
}
