using pellatrove.game;
using pellatrove.game.data;
using pellatrove.graphics.layers;
using quorlin.display;
using vantex.geom;

namespace pellatrove.graphics.wrapperAnimators;

/// <summary>Carries one cell of a platform over the board, with its stone and all that is seen of it.</summary>
public class CellAnimator : CellsPathAnimator
{
    /// <summary>How far pictures that turn with the platform turn on each stretch, in radians.</summary>
    protected readonly float _inTheta;

    /// <summary>How much smaller a platform is in the middle of a turn, so that its corners don't leave the window.</summary>
    const float SINK = 0.16f;

    readonly int _steps;
    float _size = 1;

    /// <param name="move">The places of the cell, first the one that it leaves.</param>
    /// <param name="inTheta"><inheritdoc cref="_inTheta" path="/summary"/></param>
    /// <param name="layers">Those whose pictures travel.</param>
    public CellAnimator(GameCell cell, List<Position> move, float inTheta, CellsLayer cellsLayer, StoneLayer stoneLayer,
        List<BaseCellLayer> layers) : base(cellsLayer)
    {
        (_inTheta, _steps) = (inTheta, move.Count - 1);
        foreach (var layer in layers) takeAlong(layer, cell, move[0]);
        if (stoneLayer.getStoneWrapper(cell.stone) is { } stone)
        {
            takeAlong(stone, revert: false);
            foreach (var blocker in stone.getBlockers().Values) takeAlong(blocker, revert: false);
        }
        for (var i = 1; i < move.Count; i++) addStretch(move[i - 1].x, move[i - 1].y, move[i].x, move[i].y);
    }

    void takeAlong(BaseCellLayer layer, GameCell cell, Position place)
    {
        if (layer.getView(place.x, place.y) is { } view) takeAlong(view, layer.getRevert(), layer.getRotate());
        if (layer.getListView(cell) is not { } views) return;

        foreach (var (one, travels) in views)
            if (travels) takeAlong(one, layer.getRevert());
    }

    void takeAlong(DisplayObject view, bool revert, bool rotate = false) =>
        _views[view] = new ViewPoint(view.x, view.y, revert, rotate) { dRotation = view.rotation };

    public override void updateProgress(double progress) => processPoint(progress);

    public virtual void processPoint(double progress)
    {
        var (turned, former) = ((float)progress * _steps, _size);
        if (_inTheta != 0) _size = 1 - 4 * SINK * (turned % 1) * (1 - turned % 1);
        base.updateProgress(progress);
        if (_inTheta == 0) return;

        // The cell in the middle turns, too, though it goes nowhere.
        foreach (var (view, start) in _views)
        {
            view.scaleX *= _size / former;
            view.scaleY *= _size / former;
            if (start.rotate) view.rotation = start.dRotation + turned * _inTheta;
        }
    }

    /// <summary>A turning platform takes its cells round in a bow.</summary>
    protected override (float x, float y) wayOn(Point stretch, float part)
    {
        if (_inTheta == 0) return base.wayOn(stretch, part);

        // From the middle of the turn to where the stretch begins.
        var (sin, cos) = MathF.SinCos(_inTheta);
        var (dx, dy) = (stretch.x / 2 / (1 - cos), stretch.y / 2 / (1 - cos));
        var (x, y) = ((cos - 1) * dx + sin * dy, (cos - 1) * dy - sin * dx);

        (sin, cos) = MathF.SinCos(_inTheta * part);
        return ((_size * cos - 1) * x - _size * sin * y, _size * sin * x + (_size * cos - 1) * y);
    }
}
