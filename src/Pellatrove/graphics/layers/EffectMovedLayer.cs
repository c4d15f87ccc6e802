using injection;
using pellatrove.game;
using quorlin.display;

namespace pellatrove.graphics.layers;

/// <summary>Effects over cells, which can be carried away with the cell that they play on.</summary>
public class EffectMovedLayer : BaseCellLayer
{
    protected Dictionary<GameCell, Dictionary<DisplayObject, bool>> _items = [];
    protected Dictionary<DisplayObject, GameCell> _views = [];

    public EffectMovedLayer(string layer) : base(layer) => touchable = false;

    [AfterInjection]
    public virtual void initialise()
    {
        _items = [];
        _views = [];
    }

    /// <param name="movable">Whether the view goes where its cell goes.</param>
    /// <param name="layer">The place among the children; -1 for the top.</param>
    public virtual void addView(GameCell cell, DisplayObject view, bool movable, int layer = -1)
    {
        if (!_items.TryGetValue(cell, out var views)) _items[cell] = views = [];
        views[view] = movable;
        _views[view] = cell;
        addChildAt(view, layer);
    }

    public virtual void removeView(GameCell cell, DisplayObject? view)
    {
        if (view == null) return;

        forget(cell, view);
        base.removeChild(view);
    }

    /// <summary>An effect that has ended leaves by this way, too.</summary>
    public override DisplayObject? removeChild(DisplayObject? child, bool dispose = false)
    {
        if (child != null && _views.TryGetValue(child, out var cell)) forget(cell, child);
        return base.removeChild(child, dispose);
    }

    void forget(GameCell cell, DisplayObject view)
    {
        _views.Remove(view);
        if (_items.TryGetValue(cell, out var views) && views.Remove(view) && views.Count == 0) _items.Remove(cell);
    }

    /// <summary>A cell may have several: see <see cref="getListView"/>.</summary>
    public override DisplayObject? getView(int posX, int posY) => null;

    public override Dictionary<DisplayObject, bool>? getListView(GameCell cell) => _items.GetValueOrDefault(cell);

    public override bool getRevert() => false;
}
