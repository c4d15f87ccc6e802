using pellatrove.graphics.layers;
using quorlin.display;
using vantex.geom;

namespace pellatrove.graphics.wrapperAnimators;

/// <summary>Carries pictures from cell to cell. Each stretch of the way takes the same part of the time, however long it is.</summary>
/// <param name="cellsLayer">Knows where cells lie.</param>
public abstract class CellsPathAnimator(CellsLayer cellsLayer) : IWrapperAnimator
{
    public static readonly Point ZERO_POINT = new(0, 0);

    /// <summary>So that the end still belongs to the last stretch.</summary>
    const double ALMOST_ONE = 0.99999;

    protected readonly CellsLayer _cellsLayer = cellsLayer;

    /// <summary>What is carried, and where it was at the start.</summary>
    protected readonly Dictionary<DisplayObject, ViewPoint> _views = [];

    /// <summary>Where each stretch begins, seen from the start of the way.</summary>
    protected readonly List<Point> _points = [];

    /// <summary>How far each stretch leads.</summary>
    protected readonly List<Point> _resolutions = [];

    protected double _progress;
    Point? _start;

    public virtual float progress
    {
        get => (float)_progress;
        set
        {
            _progress = value;
            updateProgress(value);
        }
    }

    /// <summary>Adds a stretch from one cell to another. The first one begins where the pictures are; a cell to itself is none.</summary>
    protected void addStretch(int fromX, int fromY, int toX, int toY)
    {
        var from = _cellsLayer.getPoint(fromX, fromY);
        _start ??= from;
        if (fromX == toX && fromY == toY) return;

        _points.Add(from.subtract(_start));
        _resolutions.Add(_cellsLayer.getPoint(toX, toY).subtract(from));
    }

    /// <summary>Which stretch is travelled at that moment, and how much of it; -1 without any.</summary>
    protected (int stretch, float part) stretchAt(double progress)
    {
        var count = _points.Count;
        var stretch = (int)(count * progress * ALMOST_ONE);
        return stretch < count ? (stretch, (float)(progress * count - stretch)) : (-1, 0);
    }

    /// <summary>Places the pictures as they are at that moment, from 0 to 1.</summary>
    public virtual void updateProgress(double progress)
    {
        var (stretch, part) = stretchAt(progress);
        if (stretch < 0) return;

        var from = _points[stretch];
        var (x, y) = wayOn(_resolutions[stretch], part);
        foreach (var (view, start) in _views)
        {
            view.x = start.x + from.x + x;
            view.y = start.y + from.y + y;
        }
    }

    /// <summary>How far a part of a stretch leads.</summary>
    protected virtual (float x, float y) wayOn(Point stretch, float part) => (stretch.x * part, stretch.y * part);

    /// <summary>Puts back what its layer draws anew.</summary>
    public virtual void onComplete()
    {
        foreach (var (view, start) in _views)
            if (start.revert) (view.x, view.y) = (start.x, start.y);
    }

    /// <summary>In pixels.</summary>
    public virtual float getDistance() => (float)_resolutions.Sum(static way => Point.distance(ZERO_POINT, way));
}
