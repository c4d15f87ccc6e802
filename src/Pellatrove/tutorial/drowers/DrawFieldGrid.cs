using pellatrove.domain.tutorial;
using pellatrove.graphics.layers;
using vantex.geom;

namespace pellatrove.tutorial.drowers;

/// <summary>Dims all but some cells of the board.</summary>
public class DrawFieldGrid(List<TutorialCellData> points, CellsLayer grid) : DrowerBase
{
    /// <summary>Of a corner, as a share of a cell.</summary>
    const float RADIUS = 0.3f;

    /// <summary>How much of a cell over the board stays dim: a basket there is lower, and a panel may lie close above.</summary>
    const float OVER_BASKET = 0.4f;

    public override void render()
    {
        _viewBlocker.reset();
        dimAround(points.Select(placeOf));
        foreach (var hole in points)
        {
            var place = placeOf(hole);
            foreach (var (x, y) in CORNERS)
                soften(place, RADIUS * place.width, (x, y), isHole(hole.x + x, hole.y), isHole(hole.x, hole.y + y));
        }
    }

    bool isHole(int x, int y) => points.Exists(cell => cell.x == x && cell.y == y);

    Rectangle placeOf(TutorialCellData cell) => between(cornerOf(cell.x, cell.y < 0 ? cell.y + OVER_BASKET : cell.y), cornerOf(cell.x + 1, cell.y + 1));

    Point cornerOf(int x, float y) => place(grid, x * CellsLayer.CELL_SIZE, y * CellsLayer.CELL_SIZE);
}
