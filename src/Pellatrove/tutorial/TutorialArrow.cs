using corvant;
using corvant.data;
using corvant.easing;
using injection;
using pellatrove.domain.tutorial;
using pellatrove.graphics.layers;
using pellatrove.ui.constructor;
using quorlin.display;
using vantex.geom;

namespace pellatrove.tutorial;

/// <summary>An arrow that bobs towards something.</summary>
public class TutorialArrow : UIConstructor
{
    /// <summary>The ends of its way, before it is turned.</summary>
    const float FAR = -164, NEAR = -118;
    const float SECONDS = 1.15f;
    const int ENDLESS = 99999;

    [Element("TuroialArrowForAnim")] protected DisplayObject? _arrow;

    protected TweenLite? _tween;
    protected TutorialActionArrowData? _data;
    protected Point _point;
    protected DisplayObject? _target;
    protected CellsLayer? _grid;

    /// <summary>What the place counts from; none for the screen.</summary>
    DisplayObject? space => _target ?? (_data!.cellPivot ? _grid : null);

    /// <param name="rotation">0 for an arrow that comes from above, in radians.</param>
    /// <param name="point">Where it points.</param>
    /// <param name="grid">The board, for arrows that point at its cells.</param>
    public virtual void show(float rotation, TutorialActionArrowData data, Point point, DisplayObject? target, CellsLayer? grid)
    {
        hide();
        (_data, _point, _target, _grid) = (data, point, target, grid);
        setupIfNeed();
        addChild(_arrow!);
        this.rotation = rotation;
        _arrow!.y = FAR;
        _tween = TweenLite.to(
            _arrow, SECONDS, new TweenMaxVars().yoyo(true).repeat(ENDLESS).prop("y", NEAR).ease(Linear.easeInOut));
    }

    public virtual void hide()
    {
        _arrow?.removeFromParent();
        _tween?.kill();
        (_tween, _data, _target, _grid) = (null, null, null, null);
    }

    public virtual bool showed() => _data != null;

    public virtual void updatePosition()
    {
        var place = _target == null && space != null ? _grid!.getPoint((int)_point.x, (int)_point.y) : _point;
        setPosition(space == null ? place : parent!.globalToLocal(space.localToGlobal(place)));
        updateScale();
    }

    /// <summary>The arrow grows with what it points at.</summary>
    public virtual void updateScale()
    {
        var scale = space == null ? 1
            : parent!.globalToLocal(space.localToGlobal(new Point(1, 0))).x - parent.globalToLocal(space.localToGlobal(new Point(0, 0))).x;
        uiScale = scale * _data!.scale;
    }

    public virtual void setPosition(Point point) => (x, y) = (point.x, point.y);

    void setupIfNeed()
    {
        if (_arrow != null) return;

        buildFrom("TutorialArrow.json");
    }
}
