using pellatrove.domain.tutorial;
using pellatrove.graphics.layers;
using vantex.geom;

namespace pellatrove.tutorial.drowers;

/// <summary>Dims all but some cells of the board.</summary>
public class DrawFieldGrid(List<TutorialCellData> points, CellsLayer grid) : DrowerBase
{
    /// <summary>Of a corner, as a share of a cell.</summary>
    const float RADIUS = 0.3f;

    readonly HashSet<(int x, int y)> _holes = points.Select(static point => (point.x, point.y)).ToHashSet();

    public override void render()
    {
        _viewBlocker.reset();
        dimAround(_holes.Select(placeOf));
        foreach (var hole in _holes)
        {
            var place = placeOf(hole);
            foreach (var (x, y) in CORNERS)
                soften(place, RADIUS * place.width, (x, y), _holes.Contains((hole.x + x, hole.y)), _holes.Contains((hole.x, hole.y + y)));
        }
    }

    Rectangle placeOf((int x, int y) cell) => between(cornerOf(cell.x, cell.y), cornerOf(cell.x + 1, cell.y + 1));

    Point cornerOf(int x, int y) => place(grid, x * CellsLayer.CELL_SIZE, y * CellsLayer.CELL_SIZE);
}
