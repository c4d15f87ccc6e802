using pellatrove.game;
using pellatrove.graphics.cell;
using quorlin.display;
using vantex.geom;

namespace pellatrove.graphics.layers.border;

/// <summary>
/// Stamps the pieces of the frame that lie in the window, and frames the window itself wherever the board goes on beyond it.
/// </summary>
/// <remarks>While the window moves, cells come into view that hang over holes. Their frame appears as they do.</remarks>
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

    /// <summary>How much of the first column and row the window cuts off, from 0 to 1. The last ones show as much.</summary>
    float _cutX, _cutY;

    protected readonly Rectangle _tempIntersection = new(0, 0, 0, 0);
    protected readonly Rectangle _tempDrawRect = new(0, 0, 0, 0);

    public virtual void setBatches(QuadBatch topBatch, QuadBatch backBatch) => (_topBatch, _backBatch) = (topBatch, backBatch);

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
        // A hair beside a cell's edge is on it: all that follows must agree which cells are seen.
        var (x, y) = (MathF.Round(-_border.layerFront.x, 2), MathF.Round(-_border.layerFront.y, 2));
        var (width, height) = (CELL * _border.activeArea.width, CELL * _border.activeArea.height);
        _viewRect.setTo(x + EDGE, y + EDGE, width - 2 * EDGE, height - 2 * EDGE);
        _viewRectV.setTo(x, y - CELL, width, height + 2 * CELL);
        _viewRectH.setTo(x - CELL, y, width + 2 * CELL, height);
        (_startX, _startY) = ((int)MathF.Floor(x / CELL), (int)MathF.Floor(y / CELL));
        (_endX, _endY) = ((int)MathF.Ceiling((x + width) / CELL) - 1, (int)MathF.Ceiling((y + height) / CELL) - 1);
        (_cutX, _cutY) = (x / CELL - _startX, y / CELL - _startY);
    }

    /// <summary>How much is seen of the outermost cells on one side, from 0 to 1.</summary>
    /// <param name="side">-1 for the first ones, 1 for the last.</param>
    static float seen(float cut, int side) => side == 0 || cut == 0 ? 1 : side < 0 ? 1 - cut : cut;

    // The frame of the board

    public virtual void drawInnerBorder()
    {
        foreach (var piece in _border.drawConfig)
        {
            if (alphaOf(piece) is not (> 0 and var alpha) || intersection(_viewRect, seenPart(piece)) is not { } visible) continue;

            var image = piece.cfg.image;
            if (piece.cfg.canBeClipped)
                applyVisibleRectToImage(image, piece.cfg.nativeWidth, piece.normalDrawRect, piece.rotation, visible);
            else (image.x, image.y, image.rotation) = (piece.x, piece.y, piece.rotation);
            add(piece.drawAtBack ? _backBatch : _topBatch, image, alpha);
        }
    }

    float alphaOf(DrawBorderElementData piece)
    {
        var alpha = 0f;
        foreach (var point in piece.pointsToCheck)
            if (_viewRect.containsPoint(point))
                alpha = MathF.Max(alpha, MathF.Min(
                    alphaAt(point.x, piece.posX, _startX, _endX, _cutX), alphaAt(point.y, piece.posY, _startY, _endY, _cutY)));
        return alpha;

        // What faces the outermost cells was the window's frame before they came, and will be it when they have gone.
        static float alphaAt(float place, int faced, int first, int last, float cut)
        {
            var edge = (int)MathF.Round(place / CELL);
            var side = edge == first + 1 ? -1 : edge == last ? 1 : 0;
            return faced == (side < 0 ? first : last) ? 1 : seen(cut, side);
        }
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
        if (drawOutlineTop) drawSide(Direction.TOP);
        if (drawOutlineBottom) drawSide(Direction.BOTTOM);
        if (drawOutlineLeft) drawSide(Direction.LEFT);
        if (drawOutlineRight) drawSide(Direction.RIGHT);

        // Last, because they may cover more than what is seen of their cells.
        foreach (var corner in Direction.DIAGONAL)
        {
            var (x, y) = (corner.x < 0 ? _startX : _endX, corner.y < 0 ? _startY : _endY);
            if (!(corner.y < 0 ? drawOutlineTop : drawOutlineBottom) || _border.getNeedCheck(x, y)) continue;

            var alpha = _border.getNeedCheck(x, y - corner.y) ? seen(_cutY, corner.y) : 1;
            drawOuterBorderCorner(_border.cells.getCell(x, y)!, corner, corner, alpha);
        }
    }

    void drawSide(Direction side)
    {
        var (stepX, stepY) = (Math.Abs(side.y), Math.Abs(side.x));
        var share = seen(_cutX, side.x) * seen(_cutY, side.y);
        var (startX, startY) = (side.x > 0 ? _endX : _startX, side.y > 0 ? _endY : _startY);
        var last = stepX * (_endX - _startX) + stepY * (_endY - _startY);
        for (var i = 0; i <= last; i++)
        {
            var (x, y) = (startX + i * stepX, startY + i * stepY);
            if (_border.getNeedCheck(x, y)) continue;

            var view = _border.cells.getCell(x, y)!;
            var alpha = _border.getNeedCheck(x - side.x, y - side.y) ? share : 1;
            var before = drawEnd(view, x, y, -1, i == 0, i == last, alpha);
            var after = drawEnd(view, x, y, 1, i == last, i == 0, alpha);
            drawOuterBorderClippedLine(view, side, (before - after) / 2, before + after, alpha);
        }

        // Gives what the corner takes from the line.
        float drawEnd(Cell view, int x, int y, int towards, bool isWindowsCorner, bool isCut, float alpha)
        {
            if (isWindowsCorner) return outerCorner(view)?.linePadding ?? 0;

            // A corner of the cells behind goes as the outermost ones come.
            var (dx, dy) = (towards * stepX, towards * stepY);
            var wasEnd = alpha == 1 && _border.endsBefore(x - side.x + dx, y - side.y + dy);
            if (!_border.endsBefore(x + dx, y + dy)) alpha = wasEnd ? 1 - share : 0;
            if (isCut) alpha *= seen(_cutX, -dx) * seen(_cutY, -dy);
            return alpha > 0 ? drawOuterBorderCorner(view, side, Direction.getByCoords(side.x + dx, side.y + dy)!, alpha) : 0;
        }
    }

    BorderElementConfig? outerCorner(Cell view) =>
        _border.getImage(view.borderType == 1 ? FieldBorder.OUT_SECOND : FieldBorder.OUT);

    /// <summary>A cell that is only partly seen is framed where the window cuts it.</summary>
    (float x, float y) placeOf(Cell view, Direction side) =>
        (view.x + side.x * CELL * (seen(_cutX, side.x) - 1), view.y + side.y * CELL * (seen(_cutY, side.y) - 1));

    /// <summary>Gives what the corner takes from the lines that meet it.</summary>
    /// <param name="side">Where the window ends.</param>
    public virtual float drawOuterBorderCorner(Cell view, Direction side, Direction diagonal, float alpha)
    {
        if (outerCorner(view) is not { } piece) return 0;

        var (image, (x, y)) = (piece.image, placeOf(view, side));
        (image.x, image.y) = (x + piece.padding * diagonal.x, y + piece.padding * diagonal.y);
        image.rotation = FieldBorder.ROTATIONS[diagonal];
        add(_topBatch, image, alpha);
        return piece.linePadding * alpha;
    }

    /// <param name="shift">How far the middle of the line lies from that of the cell's side.</param>
    public virtual void drawOuterBorderClippedLine(Cell view, Direction side, float shift, float cornersWidth, float alpha)
    {
        if (_border.getConfigForCellAndDirection(view, side, skipCheck: true) is not { } piece) return;

        var (x, y) = placeOf(view, side);
        (x, y) = (x + side.x * piece.padding, y + side.y * piece.padding);
        var rotation = FieldBorder.ROTATIONS[side];
        var cut = FieldBorder.around(
            x + Math.Abs(side.y) * shift, y + Math.Abs(side.x) * shift, CELL - cornersWidth, piece.nativeHeight, rotation, _tempDrawRect);
        if (intersection(side.x == 0 ? _viewRectV : _viewRectH, cut) is not { } visible) return;

        var whole = FieldBorder.around(x, y, CELL, piece.nativeHeight, rotation, _tempDrawRect);
        var image = piece.imageClipped ?? piece.image;
        applyVisibleRectToImage(image, piece.nativeWidth, whole, rotation, visible);
        add(_topBatch, image, alpha);
    }

    // Both

    static void add(QuadBatch batch, Image image, float alpha)
    {
        image.alpha = alpha;
        batch.addImage(image);
    }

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
