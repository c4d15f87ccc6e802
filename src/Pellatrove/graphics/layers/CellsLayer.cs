using injection;
using pellatrove.game;
using pellatrove.game.data;
using pellatrove.game.stonesComponents;
using pellatrove.graphics.cell;
using pellatrove.matrix;
using quorlin.display;
using vantex.geom;

namespace pellatrove.graphics.layers;

/// <summary>One view for each place of the board, and the way from places to pixels.</summary>
public class CellsLayer() : BaseCellLayer(LayersSortOrder.LAYER_FIELD_CELLS_BASE)
{
    /// <summary>In pixels of the board.</summary>
    public const int CELL_SIZE = 64;

    protected int _tableWidth;
    protected int _tableHeight;
    protected Table<Cell> _views = new(0, 0);
    protected readonly Dictionary<GameCell, Cell> _cellViews = [];
    protected readonly BaseLayer _cellsStuffLayer = new(LayersSortOrder.LAYER_FIELD_CELLS_STUFF);

    [AfterInjection]
    public virtual void initialise()
    {
        touchable = false;
        addChild(_cellsStuffLayer);
    }

    // Views

    public virtual void create()
    {
        populateField();
        hideArrowsAndLocks();
    }

    public virtual void populateField()
    {
        (_tableWidth, _tableHeight) = (_table.width, _table.height);
        _views = new Table<Cell>(_tableWidth, _tableHeight);
        for (var x = 0; x < _tableWidth; x++)
            for (var y = 0; y < _tableHeight; y++)
            {
                var view = new Cell(x, y);
                updateViewPosition(view);
                _cellsStuffLayer.addChild(view);
                _views.putItem(x, y, view);
                _cellViews[_table.getCell(x, y)!] = view;
            }
    }

    public virtual void hideArrowsAndLocks()
    {
        for (var x = 0; x < _tableWidth; x++)
            for (var y = 0; y < _tableHeight; y++)
                if (getCell(x, y) is { } view)
                {
                    updateTouchableCell(view);
                    setRuneEscapeVisible(view, false, null);
                }
    }

    /// <summary>For a variant that shows more of a cell while a level is made.</summary>
    public virtual void hideAssistCells()
    {
    }

    public virtual void updateTouchableCell(Cell view) => view.touchable = true;

    public virtual void updateViewPosition(Cell view) => (view.x, view.y) = center(view.getPosX(), view.getPosY());

    public override void updateCellGraphics(GameCell cell)
    {
        if (!_cellViews.TryGetValue(cell, out var view)) return;

        if (view.getPosX() != cell.posX || view.getPosY() != cell.posY) follow(view, cell);
        updateCellGfx(cell);
    }

    /// <summary>A platform has carried the cell away: its view takes the place of another one, which goes where this one was.</summary>
    void follow(Cell view, GameCell cell)
    {
        var (formerX, formerY) = (view.getPosX(), view.getPosY());
        _views.swap(formerX, formerY, cell.posX, cell.posY);
        place(view, cell.posX, cell.posY);
        if (_views.getItem(formerX, formerY) is { } other && other != view) place(other, formerX, formerY);
    }

    void place(Cell view, int posX, int posY)
    {
        view.setPosX(posX);
        view.setPosY(posY);
        updateViewPosition(view);
    }

    public virtual void updateCellGfx(GameCell cell)
    {
        if (!_cellViews.TryGetValue(cell, out var view)) return;

        setCellBorderType(view, cell.borderType);
        setCellPlatform(view, cell.platformOrUnion());
        setCellVisible(view, !cell.isNull);
        if (cell.isNull) return;

        setMirrorVisible(view, cell.mirror);
        setRuneEscapeVisible(view, cell.isRuneEscape(), cell.fallDirection);
        setCellColor(view, cell);
    }

    /// <summary>Paint doesn't show through sand and ice.</summary>
    public virtual void setCellColor(Cell view, GameCell cell)
    {
        var isCovered = cell.stone is { isSand: true } || cell.hasIce();
        view.setCellColor(isCovered ? null : cell.cellColor?.nameColor);
    }

    public virtual void setCellBorderType(Cell view, int borderType) => view.borderType = borderType;
    public virtual void setCellPlatform(Cell view, bool platform) => view.platform = platform;
    public virtual void setCellVisible(Cell view, bool isVisible) => view.visible = isVisible;
    public virtual void setMirrorVisible(Cell view, bool isVisible) => view.setMirrorVisible(isVisible);
    public virtual void setClinchVisible(Cell view, int id, bool isVisible) => view.setClinchVisible(id, isVisible);

    public virtual void setRuneEscapeVisible(Cell view, bool isVisible, Direction? direction) =>
        view.setRuneEscapeVisible(isVisible, direction);

    public virtual Cell? getCell(int posX, int posY) => _views.getItem(posX, posY);

    public override DisplayObject? getView(int posX, int posY) => getCell(posX, posY);

    /// <summary>None when there is nothing to see of the cell but its ground.</summary>
    public override DisplayObject? getClone(DisplayObject view)
    {
        var cell = (Cell)view;
        if (cell.getMirror() == null && cell.cellColor == null) return null;

        var copy = new Cell(0, 0);
        if (cell.getMirror() is { } mirror) copy.copyMirror(mirror);
        copy.setCellColor(cell.cellColor);
        return copy;
    }

    // Places and pixels

    /// <summary>The centre of a cell.</summary>
    public static (float x, float y) center(float posX, float posY) =>
        (posX * CELL_SIZE + CELL_SIZE / 2, posY * CELL_SIZE + CELL_SIZE / 2);

    public virtual bool inRange(int posX, int posY) => _views.isInRange(posX, posY);

    /// <inheritdoc cref="center"/>
    public virtual Point getPoint(int posX, int posY) => getDiscretePoint(posX, posY);

    /// <summary>The same between cells.</summary>
    public virtual Point getDiscretePoint(float posX, float posY)
    {
        var (x, y) = center(posX, posY);
        return new Point(x, y);
    }

    /// <summary>The centre of a cell; for a portal of moving stones, which stands at the cell's side, the middle of that side.</summary>
    public virtual Point getPoint2(GameCell cell)
    {
        var point = getPoint(cell.posX, cell.posY);
        if (cell.motionData is { motionType: MotionData.TYPE_PORTAL_IN, portalPivot: { } side })
            point.offset(CELL_SIZE / 2 * side.x, CELL_SIZE / 2 * side.y);
        return point;
    }

    /// <summary>Half a cell below the middle of a poster.</summary>
    public virtual Point getPosterCenterPoint(Poster poster)
    {
        var corner = poster.cellTopLeft;
        return new Point(
            CELL_SIZE * corner.posX + CELL_SIZE / 2 * poster.size.width,
            CELL_SIZE * corner.posY + (CELL_SIZE * poster.size.height + CELL_SIZE) / 2);
    }

    /// <summary>What the window shows of the board.</summary>
    public virtual Rectangle getFieldRect()
    {
        var cells = _table.getAreaRect();
        return new Rectangle(cells.x * CELL_SIZE, cells.y * CELL_SIZE, cells.width * CELL_SIZE, cells.height * CELL_SIZE);
    }
}
