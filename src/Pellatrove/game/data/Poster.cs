namespace pellatrove.game.data;

/// <summary>A poster: a rectangle of the board whose iced cells must all be cleared.</summary>
public class Poster(GameCell cellTopLeft, GameCell cellBottomRight)
{
    public static readonly List<Size> sizesMap = [new(1, 2), new(2, 3), new(2, 4), new(3, 5), new(3, 6)];

    /// <summary>The scale of the animation for each of the sizes.</summary>
    public static readonly List<double> animationScale = [0.33, 0.5, 0.66, 0.85, 1.0];

    public GameCell cellTopLeft { get; private set; } = cellTopLeft;
    public GameCell cellBottomRight { get; private set; } = cellBottomRight;

    public Size size { get; } =
        new(cellBottomRight.posX - cellTopLeft.posX + 1, cellBottomRight.posY - cellTopLeft.posY + 1);

    /// <summary>The place of the poster's size in <see cref="sizesMap"/>, counted from 1; 0 for any other size.</summary>
    public int indexSize => calculationIndexSize(size);

    /// <summary>The number of cells that are still covered.</summary>
    public int health { get; private set; }

    /// <summary>The cells of the rectangle, true while covered. Empty before the first <see cref="updateHealthAreas"/>.</summary>
    public Dictionary<GameCell, bool> cells { get; } = [];

    /// <summary>Sizes match in either orientation.</summary>
    public static int calculationIndexSize(Size size) =>
        1 + sizesMap.FindIndex(known => known.equalsTo(size) || known.equalsTo(new Size(size.height, size.width)));

    public static double getScaleBySize(Size size) => calculationIndexSize(size) is > 0 and var index ? animationScale[index - 1] : 1;

    public virtual bool hasOpenedCell() => cells.ContainsValue(false);

    public virtual void clearCellsFromPoster()
    {
        foreach (var cell in cells.Keys)
            cell.setActivePoster(false);
    }

    /// <summary>Looks at the board which cells of the rectangle are covered, and tells them.</summary>
    public virtual void updateHealthAreas(GameField field)
    {
        clearCellsFromPoster();
        health = 0;
        cells.Clear();
        for (var y = cellTopLeft.posY; y <= cellBottomRight.posY; y++)
        {
            for (var x = cellTopLeft.posX; x <= cellBottomRight.posX; x++)
                enter(field.getCell(x, y)!);
        }
    }

    public virtual bool hitTestInPosition(Position pos) =>
        cellTopLeft.posX <= pos.x && pos.x <= cellBottomRight.posX && cellTopLeft.posY <= pos.y && pos.y <= cellBottomRight.posY;

    /// <summary>Whether two posters share a cell.</summary>
    public virtual bool hitTestPoster(Poster b) =>
        cellTopLeft.posX <= b.cellBottomRight.posX && b.cellTopLeft.posX <= cellBottomRight.posX
        && cellTopLeft.posY <= b.cellBottomRight.posY && b.cellTopLeft.posY <= cellBottomRight.posY;

    /// <summary>Moves the corners; everything else follows with the next <see cref="updateHealthAreas"/>.</summary>
    public virtual void setPosition(GameCell topLeft, GameCell bottomRight)
    {
        cellTopLeft = topLeft;
        cellBottomRight = bottomRight;
    }

    /// <summary>Uncovers a cell; false when it is none of the poster's covered cells.</summary>
    public virtual bool hit(GameCell hitCell)
    {
        if (!cells.GetValueOrDefault(hitCell))
            return false;
        cells[hitCell] = false;
        health--;
        return true;
    }

    /// <summary>Covers an uncovered cell again.</summary>
    public virtual void addHealth(GameCell healthCell)
    {
        if (!cells.TryGetValue(healthCell, out var covered) || covered)
            return;
        cells[healthCell] = true;
        health++;
    }

    void enter(GameCell cell)
    {
        var covered = !cell.isNull && cell.hasIce();
        cells[cell] = covered;
        cell.setActivePoster(covered);
        if (covered)
            health++;
    }
}
