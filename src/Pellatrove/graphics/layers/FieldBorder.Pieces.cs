/*
 * Works out which corner and line pieces frame the cells and where each one lies, and fills
 * drawConfig with them for the renderer. A rebuild starts in analizeField: analizeCorners compares
 * the neighbours around each cell, analizeLines then walks the open sides, and rendering comes
 * last. The two passes share the corners dictionary, where the first notes what the second has to
 * cut from its lines, so their order matters. Both make their pieces through create and around,
 * which settle depth, turn and covered area.
 */
using pellatrove.game;
using pellatrove.graphics.cell;
using pellatrove.graphics.layers.border;
using vantex.geom;

namespace pellatrove.graphics.layers;

/// <remarks>This part finds the pieces.</remarks>
public abstract partial class FieldBorder
{
    const float CELL = CellsLayer.CELL_SIZE;
    const float HALF = CELL / 2;

    /// <summary>
    /// Two of these marks joined must spell IN or OUT, so "+" and "-" are tied to those constants.
    /// A pair containing "p" matches neither and leaves the place without a corner.
    /// </summary>
    const string PLATFORM = "p";
    const string PRESENT = "+";
    const string ABSENT = "-";

    /// <summary>The corners of each cell, which take their part of the lines there.</summary>
    readonly Dictionary<Cell, Dictionary<Direction, DrawBorderElementData>> corners = [];

    public virtual void analizeField()
    {
        drawConfig = [];
        analizeCorners();
        analizeLines();
        _renderer.render();
    }

    IEnumerable<Cell> views()
    {
        for (var y = 0; y < _table.height; y++)
            for (var x = 0; x < _table.width; x++)
                if (_cells.getCell(x, y) is { } view) yield return view;
    }

    // Corners

    public virtual void analizeCorners()
    {
        // Emptied even when curLineForCorners is false; the lines then find no corners and keep
        // their full length.
        corners.Clear();
        foreach (var view in views())
            foreach (var diagonal in Direction.DIAGONAL)
            {
                if (!getNeedCheckCorner(view.getPosX() + diagonal.x, view.getPosY() + diagonal.y)) continue;
                if (getKey(view, diagonal) is not { } key || getImage(key) is not { } piece) continue;

                var corner = createCorner(view, diagonal, key, piece);
                drawConfig.Add(corner);
                if (curLineForCorners) noteCorner(view, diagonal, corner);
            }
    }

    /// <summary>Which corner piece the neighbours on both sides ask for.</summary>
    public virtual string? getKey(Cell view, Direction diagonal)
    {
        // The mark of the vertical neighbour comes first, then the horizontal one: "-" and "-"
        // give OUT, "+" and "+" give IN, and mixed pairs give null. OUT must have a registered
        // piece even where OUT_SECOND is returned, whose own piece analizeCorners looks up
        // afterwards.
        var (x, y) = (view.getPosX(), view.getPosY());
        return (getKeyNeighbourCorner(x, y + diagonal.y) + getKeyNeighbourCorner(x + diagonal.x, y)) switch
        {
            OUT when !getNeedCheckNeighbour(view) && getImage(OUT) != null => view.borderType == 1 ? OUT_SECOND : OUT,
            IN when view.borderType == 0 => IN,
            _ => null,
        };
    }

    public virtual string getKeyNeighbourCorner(int x, int y)
    {
        // A platform that hasPlatform denies, as it does while _drawAllInnerAtBack is set, counts
        // as absent, so the frame can turn there. A visible neighbour whose borderType isn't 0
        // counts as absent too.
        if (_table.getCell(x, y) is not { } cell) return ABSENT;
        if (cell.platformOrUnion()) return hasPlatform(x, y) ? PLATFORM : ABSENT;
        return !cell.isNull && _cells.getCell(x, y) is { visible: true, borderType: 0 } ? PRESENT : ABSENT;
    }

    DrawBorderElementData createCorner(Cell view, Direction diagonal, string key, BorderElementConfig piece)
    {
        var (x, y) = (view.x + diagonal.x * piece.padding, view.y + diagonal.y * piece.padding);
        var area = around(x, y, piece.nativeWidth, piece.nativeHeight, ROTATIONS[diagonal]);
        var corner = create(view, diagonal, key, piece, x, y, area);
        corner.pointsToCheck.Add(new Point(view.x + diagonal.x * HALF, view.y + diagonal.y * HALF));
        return corner;
    }

    /// <summary>An outer corner lies on the lines of its own cell, an inner one on those of the cells on both sides.</summary>
    void noteCorner(Cell view, Direction diagonal, DrawBorderElementData corner)
    {
        if (corner.key != IN)
        {
            cornersOf(view)[diagonal] = corner;
            return;
        }
        // With the view at (3, 3) and diagonal (1, -1), the cell at (3, 2) notes the corner under
        // (1, 1) and the one at (4, 3) under (-1, -1): the same spot seen from each. TryAdd keeps
        // a corner already noted there.
        var (x, y) = (view.getPosX(), view.getPosY());
        if (_cells.getCell(x, y + diagonal.y) is { } above)
            cornersOf(above).TryAdd(Direction.getByCoords(diagonal.x, -diagonal.y)!, corner);
        if (_cells.getCell(x + diagonal.x, y) is { } beside)
            cornersOf(beside).TryAdd(Direction.getByCoords(-diagonal.x, diagonal.y)!, corner);
    }

    Dictionary<Direction, DrawBorderElementData> cornersOf(Cell view)
    {
        if (!corners.TryGetValue(view, out var found)) corners[view] = found = [];
        return found;
    }

    // Lines

    public virtual void analizeLines()
    {
        foreach (var view in views())
        {
            // Hidden cells and platforms get no lines of their own; a visible cell beside them
            // draws the line on its side.
            if (getNeedCheckNeighbour(view)) continue;
            foreach (var side in _borderAvaliableDirections)
                if (getConfigForCellAndDirection(view, side, skipCheck: false) is { } piece)
                    drawConfig.Add(createLine(view, side, piece));
        }
    }

    /// <summary>The line for a side of a cell; none where there is a neighbour, unless that isn't asked.</summary>
    public virtual BorderElementConfig? getConfigForCellAndDirection(Cell view, Direction direction, bool skipCheck)
    {
        var (x, y) = (view.getPosX(), view.getPosY());
        if (!skipCheck && !getNeedCheck(x + direction.x, y + direction.y)) return null;
        return getImage(_table.getCell(x, y) is { borderType: 1 } ? LINE_SECOND : LINE);
    }

    DrawBorderElementData createLine(Cell view, Direction side, BorderElementConfig piece)
    {
        var rotation = ROTATIONS[side];
        var (x, y) = (view.x + side.x * piece.padding, view.y + side.y * piece.padding);
        var line = create(view, side, piece.imgName, piece, x, y, around(x, y, CELL, piece.nativeHeight, rotation));
        // The full area stays one cell long, while clippedDrawRect takes the length left by the
        // corners. This needs the corners noted beforehand.
        var (length, dx, dy) = leaveToCorners(view, side);
        line.clippedDrawRect = around(x + dx, y + dy, length, piece.nativeHeight, rotation);

        // Steps along the edge, across the side's direction: for side (0, -1) alongX is HALF and
        // alongY is 0, so the points are the two ends of that edge.
        var (alongX, alongY) = (Math.Abs(side.y) * HALF, Math.Abs(side.x) * HALF);
        line.pointsToCheck.Add(new Point(view.x + side.x * HALF - alongX, view.y + side.y * HALF - alongY));
        line.pointsToCheck.Add(new Point(view.x + side.x * HALF + alongX, view.y + side.y * HALF + alongY));
        return line;
    }

    /// <summary>What is left of a line between its corners, and how far its middle moves.</summary>
    (float length, float dx, float dy) leaveToCorners(Cell view, Direction side)
    {
        var (length, dx, dy) = (CELL, 0f, 0f);
        if (!corners.TryGetValue(view, out var found)) return (length, dx, dy);

        foreach (var (diagonal, corner) in found)
        {
            // Passes over corners at the opposite side. With side (0, -1), a corner at (-1, -1)
            // and linePadding 10, the length drops by 10 and dx becomes 5, which holds the far end
            // in place; an equal corner at (1, -1) brings dx back to 0.
            if (diagonal.x != side.x && diagonal.y != side.y) continue;
            var taken = corner.cfg.linePadding;
            length -= taken;
            if (diagonal.y == side.y) dx -= diagonal.x * taken / 2;
            else dy -= diagonal.y * taken / 2;
        }
        return (length, dx, dy);
    }

    // Both

    DrawBorderElementData create(
        Cell view, Direction towards, string key, BorderElementConfig piece, float x, float y, Rectangle area)
    {
        // The place the piece looks at, one step from its cell; a platform there sends the piece
        // to the back. The two flags are read while building, so a later change needs a new pass
        // to reach drawAtBack.
        var (faceX, faceY) = (view.getPosX() + towards.x, view.getPosY() + towards.y);
        return new DrawBorderElementData(key, faceX, faceY, piece, x, y, area, ROTATIONS[towards])
        {
            drawAtBack = _cameraIsMoving || _drawAllInnerAtBack || _cells.getCell(faceX, faceY) is { platform: true },
        };
    }

    /// <summary>What a piece covers that was turned by quarters.</summary>
    /// <param name="result">Filled and returned; a new one when none is given.</param>
    public static Rectangle around(
        float x, float y, float length, float thickness, float rotation, Rectangle? result = null)
    {
        // Holds for quarter turns only, where sin or cos is practically 0: length 70 and thickness
        // 20 turned by a quarter give width 20 and height 70. The centre stays at x, y.
        var (sin, cos) = MathF.SinCos(rotation);
        var (width, height) = (MathF.Abs(length * cos + thickness * sin), MathF.Abs(length * sin + thickness * cos));
        result ??= new Rectangle(0, 0, 0, 0);
        result.setTo(x - width / 2, y - height / 2, width, height);
        return result;
    }
}
