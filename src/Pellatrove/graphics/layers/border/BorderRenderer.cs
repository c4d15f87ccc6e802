using System;
using pellatrove.game;
using pellatrove.graphics.cell;
using quorlin.display;
using vantex.geom;

namespace pellatrove.graphics.layers.border;

/// <summary>
/// Stamps the pieces of the frame that lie in the window, and frames the window itself wherever the board goes on beyond it.
/// </summary>
public class BorderRenderer(FieldBorder border)
{
    const float CELL = CellsLayer.CELL_SIZE;

    /// <summary>What lies exactly on the window's edge belongs to the window's own frame.</summary>
    const float EDGE = 0.001f;

    public bool drawOutlineTop;
    public bool drawOutlineBottom;
    public bool drawOutlineLeft;
    public bool drawOutlineRight;

    protected readonly FieldBorder _border = border;
    protected QuadBatch _topBatch;
    protected QuadBatch _backBatch;

    /// <summary>The window, in pixels of the board.</summary>
    protected readonly Rectangle _viewRect = new(0, 0, 0, 0);

    /// <summary>The window with the cells to its left and right.</summary>
    protected readonly Rectangle _viewRectH = new(0, 0, 0, 0);

    /// <summary>The window with the cells above and below it.</summary>
    protected readonly Rectangle _viewRectV = new(0, 0, 0, 0);

    /// <summary>The first and last places that are seen.</summary>
    protected int _startX, _startY, _endX, _endY;

    protected readonly Rectangle _tempIntersection = new(0, 0, 0, 0);
    protected readonly Rectangle _tempDrawRect = new(0, 0, 0, 0);

    public virtual void setBatches(QuadBatch topBatch, QuadBatch backBatch)
    {
        (_topBatch, _backBatch) = (topBatch, backBatch);
        topBatch.ignoreColors = backBatch.ignoreColors = true;
    }

    public virtual void render()
    {
        _topBatch.beginAnew();
        _backBatch.beginAnew();
        updateViewport();
        drawInnerBorder();
        drawOutlineBorder();
        _topBatch.endUpdate();
        _backBatch.endUpdate();
    }

    public virtual void updateViewport()
    {
        var (x, y) = (-_border.layerFront.x, -_border.layerFront.y);
        var (width, height) = (CELL * _border.activeArea.width, CELL * _border.activeArea.height);
        _viewRect.setTo(x + EDGE, y + EDGE, width - 2 * EDGE, height - 2 * EDGE);
        _viewRectV.setTo(x, y - CELL, width, height + 2 * CELL);
        _viewRectH.setTo(x - CELL, y, width + 2 * CELL, height);
        (_startX, _startY) = ((int)MathF.Floor(x / CELL), (int)MathF.Floor(y / CELL));
        (_endX, _endY) = ((int)MathF.Ceiling((x + width) / CELL) - 1, (int)MathF.Ceiling((y + height) / CELL) - 1);
    }

    // The frame of the board

    public virtual void drawInnerBorder()
    {
        foreach (var piece in _border.drawConfig)
        {
            if (!isSeen(piece) || intersection(_viewRect, seenPart(piece)) is not { } visible) continue;

            var image = piece.cfg.image;
            if (piece.cfg.canBeClipped)
                applyVisibleRectToImage(image, piece.cfg.nativeWidth, piece.normalDrawRect, piece.rotation, visible);
            else (image.x, image.y, image.rotation) = (piece.x, piece.y, piece.rotation);
            (piece.drawAtBack ? _backBatch : _topBatch).addImage(image);
        }
    }

    bool isSeen(DrawBorderElementData piece)
    {
        foreach (var point in piece.pointsToCheck)
            if (_viewRect.containsPoint(point)) return true;
        return false;
    }

    /// <summary>At the window's edge there is no corner to leave room for.</summary>
    Rectangle seenPart(DrawBorderElementData piece)
    {
        var (whole, cut) = (piece.normalDrawRect, piece.clippedDrawRect);
        var left = (piece.posX == _startX ? whole : cut).x;
        var top = (piece.posY == _startY ? whole : cut).y;
        var right = (piece.posX == _endX ? whole : cut).right;
        var bottom = (piece.posY == _endY ? whole : cut).bottom;
        _tempDrawRect.setTo(left, top, right - left, bottom - top);
        return _tempDrawRect;
    }

    // The frame of the window

    public virtual void drawOutlineBorder()
    {
        // A cell that is only partly seen is framed where the window cuts it.
        var left = -_border.layerFront.x - _startX * CELL;
        var top = -_border.layerFront.y - _startY * CELL;
        var right = left > 0 ? left - CELL : 0;
        var bottom = top > 0 ? top - CELL : 0;

        if (drawOutlineTop) drawRow(Direction.TOP, _startY, top);
        if (drawOutlineBottom) drawRow(Direction.BOTTOM, _endY, bottom);
        if (drawOutlineLeft) drawColumn(Direction.LEFT, _startX, left);
        if (drawOutlineRight) drawColumn(Direction.RIGHT, _endX, right);

        // Last, because they may cover more than what is seen of their cells.
        if (drawOutlineTop) drawCorners(_startY, left, right, top, Direction.TOP_LEFT, Direction.TOP_RIGHT);
        if (drawOutlineBottom) drawCorners(_endY, left, right, bottom, Direction.BOTTOM_LEFT, Direction.BOTTOM_RIGHT);
    }

    void drawCorners(int y, float left, float right, float dy, Direction leftCorner, Direction rightCorner)
    {
        if (!_border.getNeedCheck(_startX, y)) drawOuterBorderCorner(_border.cells.getCell(_startX, y)!, left, dy, leftCorner);
        if (!_border.getNeedCheck(_endX, y)) drawOuterBorderCorner(_border.cells.getCell(_endX, y)!, right, dy, rightCorner);
    }

    void drawRow(Direction side, int y, float dy)
    {
        var leftCorner = Direction.getByCoords(-1, side.y)!;
        var rightCorner = Direction.getByCoords(1, side.y)!;
        for (var x = _startX; x <= _endX; x++)
        {
            if (_border.getNeedCheck(x, y)) continue;

            var view = _border.cells.getCell(x, y)!;
            var (before, after) = (0f, 0f);
            if (x == _startX) before = takenBy(outerCorner(view));
            else if (_border.endsBefore(x - 1, y)) before = drawOuterBorderCorner(view, 0, dy, leftCorner);
            if (x == _endX) after = takenBy(outerCorner(view));
            else if (_border.endsBefore(x + 1, y)) after = drawOuterBorderCorner(view, 0, dy, rightCorner);
            drawOuterBorderClippedLine(_viewRectV, view, side, (before - after) / 2, dy, before + after);
        }
    }

    void drawColumn(Direction side, int x, float dx)
    {
        var topCorner = Direction.getByCoords(side.x, -1)!;
        var bottomCorner = Direction.getByCoords(side.x, 1)!;
        for (var y = _startY; y <= _endY; y++)
        {
            if (_border.getNeedCheck(x, y)) continue;

            var view = _border.cells.getCell(x, y)!;
            var (before, after) = (0f, 0f);
            if (y == _startY) before = takenBy(outerCorner(view));
            else if (_border.endsBefore(x, y - 1)) before = drawOuterBorderCorner(view, dx, 0, topCorner);
            if (y == _endY) after = takenBy(outerCorner(view));
            else if (_border.endsBefore(x, y + 1)) after = drawOuterBorderCorner(view, dx, 0, bottomCorner);
            drawOuterBorderClippedLine(_viewRectH, view, side, dx, (before - after) / 2, before + after);
        }
    }

    BorderElementConfig? outerCorner(Cell view) =>
        _border.getImage(view.borderType == 1 ? FieldBorder.OUT_SECOND : FieldBorder.OUT);

    static float takenBy(BorderElementConfig? corner) => corner?.linePadding ?? 0;

    /// <summary>Gives what the corner takes from the lines that meet it.</summary>
    public virtual float drawOuterBorderCorner(Cell view, float dx, float dy, Direction diagonal)
    {
        if (outerCorner(view) is not { } piece) return 0;

        var image = piece.image;
        image.x = view.x + piece.padding * diagonal.x + dx;
        image.y = view.y + piece.padding * diagonal.y + dy;
        image.rotation = FieldBorder.ROTATIONS[diagonal];
        _topBatch.addImage(image);
        return piece.linePadding;
    }

    /// <param name="dx">How far the middle of the line lies from that of the cell's side, as dy.</param>
    public virtual void drawOuterBorderClippedLine(
        Rectangle visibleRect, Cell view, Direction side, float dx, float dy, float cornersWidth)
    {
        if (_border.getConfigForCellAndDirection(view, side, skipCheck: true) is not { } piece) return;

        var (x, y) = (view.x + side.x * piece.padding + dx, view.y + side.y * piece.padding + dy);
        var rotation = FieldBorder.ROTATIONS[side];
        var whole = FieldBorder.around(x, y, CELL - cornersWidth, piece.nativeHeight, rotation, _tempDrawRect);
        if (intersection(visibleRect, whole) is not { } visible) return;

        var image = piece.imageClipped ?? piece.image;
        applyVisibleRectToImage(image, piece.nativeWidth, whole, rotation, visible);
        _topBatch.addImage(image);
    }

    // Both

    /// <summary>Cuts off the length of a piece what isn't seen. Its thickness stays.</summary>
    /// <param name="nativeWidth">How much of the board the whole picture is long.</param>
    public virtual void applyVisibleRectToImage(
        Image image, float nativeWidth, Rectangle whole, float rotation, Rectangle visible)
    {
        var (sin, cos) = MathF.SinCos(rotation);
        var (lostX, lostY) = (whole.width - visible.width, whole.height - visible.height);
        var (dx, dy) = (visible.x - whole.x, visible.y - whole.y);

        // A piece that is turned round begins at its right, or at its bottom.
        var lost = (cos * lostX + sin * lostY) / nativeWidth;
        var start = MathF.Max(-lost, 0) + (cos * dx + sin * dy) / nativeWidth;
        image.setTexCoordsTo(0, start, 0);
        image.setTexCoordsTo(3, start + 1 - MathF.Abs(lost), 1);
        image.applyUVChanges();

        image.rotation = 0;
        image.x = whole.x + whole.width / 2 + (dx - lostX / 2) * MathF.Abs(cos);
        image.y = whole.y + whole.height / 2 + (dy - lostY / 2) * MathF.Abs(sin);
        image.width = MathF.Abs(cos * visible.width + sin * visible.height);
        image.height = MathF.Abs(sin * whole.width + cos * whole.height);
        image.rotation = rotation;
    }

    /// <summary>None when the rectangles only touch. Valid until it is asked again.</summary>
    public virtual Rectangle? intersection(Rectangle a, Rectangle b)
    {
        var (left, top) = (MathF.Max(a.x, b.x), MathF.Max(a.y, b.y));
        _tempIntersection.setTo(left, top, MathF.Min(a.right, b.right) - left, MathF.Min(a.bottom, b.bottom) - top);
        return _tempIntersection.isEmpty() ? null : _tempIntersection;
    }
}
