using corvant;
using corvant.data;
using pellatrove.game;
using quorlin.display;

namespace pellatrove.graphics.layers;

/// <summary>Fences with a post wherever two of their pieces meet.</summary>
public class CoverSwapblockLayer : SwapblockLayer
{
    public const string SWAPBLOCK_COVER = "SwapblockCover";

    const float SIZE = 0.5f, SMALL = 0.05f;

    /// <summary>In seconds.</summary>
    const float GROW = 0.15f, SHRINK = 0.1f;

    /// <summary>The ends of each side, seen from the upper left corner of its cell.</summary>
    static readonly Dictionary<Direction, Direction[]> CORNER_DIRECTIONS = new()
    {
        [Direction.TOP] = [Direction.EMPTY, Direction.RIGHT],
        [Direction.LEFT] = [Direction.EMPTY, Direction.BOTTOM],
        [Direction.BOTTOM] = [Direction.BOTTOM, Direction.BOTTOM_RIGHT],
        [Direction.RIGHT] = [Direction.RIGHT, Direction.BOTTOM_RIGHT],
    };

    /// <summary>The posts that are seen, by the places of the cells to whose upper left corners they stand.</summary>
    readonly Dictionary<(int x, int y), SwapblockCorner> _addedCorners = [];

    public override void initialise()
    {
        base.initialise();
        updateCorners(animate: false);
    }

    public override void updateCells()
    {
        base.updateCells();
        updateCorners(animate: true);
    }

    /// <summary>Puts posts where pieces meet now, and takes away all others.</summary>
    public virtual void updateCorners(bool animate)
    {
        if (_swapViews.Count == 0) return;

        var needed = _swapViews.Values.SelectMany(checkCorner).GroupBy(static end => end.corner)
            .Where(static ends => ends.Count() > 1).ToDictionary(static ends => ends.Key, static ends => ends.First().view);
        foreach (var place in _addedCorners.Keys.Except(needed.Keys).ToList())
            if (_addedCorners.Remove(place, out var corner)) completeHideCorner(corner);
        foreach (var (place, view) in needed)
        {
            if (!_addedCorners.TryGetValue(place, out var corner))
                _addedCorners[place] = corner = createCornerGraphic(place.x, place.y, animate, view.getSwapblock().data.movable);
            corner.cell = view.cell;
        }
    }

    /// <summary>The ends of all pieces of a fence. Those at the far edges of the board never get a post.</summary>
    IEnumerable<((int x, int y) corner, SwapblockView view)> checkCorner(SwapblockView view) =>
        from side in view.getSwapblock().data.conformation.Keys
        from end in CORNER_DIRECTIONS[side]
        let corner = (x: view.cell.posX + end.x, y: view.cell.posY + end.y)
        where corner.x < _table.width && corner.y < _table.height
        select (corner, view);

    /// <summary>It is seen once somebody looks at what lies in the window.</summary>
    public virtual SwapblockCorner createCornerGraphic(int cornerX, int cornerY, bool animate, bool movable)
    {
        var corner = new SwapblockCorner
        {
            x = cornerX * CellsLayer.CELL_SIZE, y = cornerY * CellsLayer.CELL_SIZE, visible = false,
        };
        corner.addChild(EffectsPool.getFromPool(getCoverViewName(movable), loop: true));
        corner.scaleX = corner.scaleY = animate ? SMALL : SIZE;
        if (animate) TweenLite.to(corner, GROW, scaleTo(SIZE));
        addChild(corner);
        return corner;
    }

    /// <param name="movable">Whether the fence wanders.</param>
    public virtual string getCoverViewName(bool movable) => SWAPBLOCK_COVER;

    public override void hideMovedCorners(HashSet<GameCell> movedCells)
    {
        foreach (var (place, corner) in _addedCorners.Where(entry => movedCells.Contains(entry.Value.cell)).ToList())
        {
            _addedCorners.Remove(place);
            hideCorner(corner);
        }
    }

    public virtual void hideCorner(SwapblockCorner corner) =>
        TweenLite.to(corner, SHRINK, scaleTo(SMALL).onCompleteWParams(completeHideCorner, corner));

    public virtual void completeHideCorner(SwapblockCorner corner) => corner.removeFromParent(dispose: true);

    public override void updateAlphaClipping(int posX, int posY, bool visible, float alpha)
    {
        base.updateAlphaClipping(posX, posY, visible, alpha);
        foreach (var corner in _addedCorners.Values) clip(corner, corner.cell, posX, posY, visible, alpha);
    }

    static TweenLiteVars scaleTo(float scale) => new TweenLiteVars().prop("scaleX", scale).prop("scaleY", scale);
}

/// <summary>A post between pieces of fences.</summary>
public class SwapblockCorner : Sprite
{
    /// <summary>With it the post is seen, and goes.</summary>
    public GameCell cell;
}
