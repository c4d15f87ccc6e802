using injection;
using pellatrove.game;
using pellatrove.matrix;
using quorlin.display;

namespace pellatrove.graphics.layers;

/// <summary>The roads on the ground.</summary>
public class MotionRoadLayer : BaseCellLayer
{
    protected Table<Image> _items = new(0, 0);

    public MotionRoadLayer() : base(LayersSortOrder.LAYER_MOTION_ROAD) => touchable = false;

    [AfterInjection]
    public virtual void initialize() => _items = new Table<Image>(_table.width, _table.height);

    public override void updateCellGraphics(GameCell cell)
    {
        var name = cell is { isNull: false, isRoad: true } ? $"{StoneAssets.ROAD_NAME}{cell.roadType}" : null;
        var road = _items.getItem(cell.posX, cell.posY);
        if (road?.name != name)
        {
            if (road != null) removeChild(road, dispose: true);
            road = name == null ? null : show(cell, name);
            _items.putItem(cell.posX, cell.posY, road);
        }
        road?.rotation = cell.platformRotation;
    }

    Image show(GameCell cell, string name)
    {
        var road = StoneAssets.getInstance()!.getImageFromAtlas(name);
        road.name = name;
        (road.x, road.y) = CellsLayer.center(cell.posX, cell.posY);
        addChild(road);
        return road;
    }

    public override DisplayObject? getView(int posX, int posY) => _items.getItem(posX, posY);

    /// <summary>Roads turn with the ground.</summary>
    public override bool getRotate() => true;
}
