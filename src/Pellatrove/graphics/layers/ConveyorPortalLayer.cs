/*
 * Holds one container for each cell with portals, and the portal effects inside it, so that hiding
 * or playing a cell reaches them together. The belt layer has this one injected, which sizes the
 * table, and only then creates portals; later it calls play for each cell of a running belt.
 */
using injection;
using pellatrove.game;
using pellatrove.matrix;
using quorlin.display;

namespace pellatrove.graphics.layers;

/// <summary>The portals at the ends of belts, under which stones vanish and appear.</summary>
public class ConveyorPortalLayer : BaseCellLayer, IVisibleClipLayer
{
    protected Table<DisplayObjectContainer> _items = new(0, 0);

    public ConveyorPortalLayer() : base(LayersSortOrder.LAYER_FIELD_CONVEYOR_PORTAL) => touchable = false;

    [AfterInjection]
    public virtual void initialize() => _items = new Table<DisplayObjectContainer>(_table.width, _table.height);

    /// <summary>A cell may have two.</summary>
    public virtual void createPortalGraphic(GameCell cell, string effectName)
    {
        if (_items.getItem(cell.posX, cell.posY) is not { } place)
        {
            // Made with the first portal of the cell; a second one finds it and is laid into the
            // same container.
            place = new Sprite();
            (place.x, place.y) = CellsLayer.center(cell.posX, cell.posY);
            addChild(place);
            _items.putItem(cell.posX, cell.posY, place);
        }
        place.addChild(EffectsPool.getFromPool(effectName, loop: true));
    }

    /// <summary>Something passes.</summary>
    public virtual void play(GameCell cell)
    {
        // A cell without portals gives an empty list. The cast holds because createPortalGraphic
        // puts nothing but pooled effects into a container.
        foreach (var portal in _items.getItem(cell.posX, cell.posY)?.children ?? []) ((EffectAnimation)portal).play();
    }

    public virtual void updateVisibility(int posX, int posY, bool visibility) => getView(posX, posY)?.visible = visibility;

    public virtual bool hasAnyClipVisibleItem() => numChildren > 0;

    public override DisplayObject? getView(int posX, int posY) => _items.getItem(posX, posY);
}
