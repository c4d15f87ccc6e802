using injection;
using pellatrove.game;
using pellatrove.graphics.effects;

namespace pellatrove.graphics.layers;

/// <summary>One side of all teleports: what lies under the stones, or what lies over them. Only platforms move them.</summary>
public class TeleportBaseLayer : PlatformMovedCellLayer, IAlphaClipLayer
{
    public TeleportBaseLayer(string layerName) : base(layerName) => touchable = false;

    public virtual void addView(GameCell cell, EffectTeleportBase view) => add(cell, view);

    public virtual void updateAlphaClipping(int posX, int posY, bool visible, float alpha) =>
        clip(getView(posX, posY), visible, alpha);

    public virtual bool hasAnyClipAlphaItem() => numChildren > 0;
}

/// <summary>The entrances and exits of teleports, each partly under and partly over the stones that pass.</summary>
public class TeleportsLayer
{
    [Injected] protected IInjector _injector;
    [Injected] protected FieldTable _table;

    public TeleportBaseLayer bottomLayer { get; } = new(LayersSortOrder.LAYER_FIELD_TELEPORT_BOTTOM);
    public TeleportBaseLayer topLayer { get; } = new(LayersSortOrder.LAYER_FIELD_TELEPORT_TOP);

    [AfterInjection]
    public virtual void initialize()
    {
        _injector.injectInto(bottomLayer);
        _injector.injectInto(topLayer);
    }

    public virtual void populate()
    {
        for (var x = 0; x < _table.width; x++)
            for (var y = 0; y < _table.height; y++)
            {
                var cell = _table.getCell(x, y)!;
                if (cell.isTeleportIn()) addTeleportIn(cell);
                if (cell.isTeleportOut()) addTeleportOut(cell);
            }
    }

    public virtual void addTeleportIn(GameCell cell)
    {
        bottomLayer.addView(cell, new EffectTeleportInBack());
        topLayer.addView(cell, new EffectTeleportInFront());
    }

    public virtual void addTeleportOut(GameCell cell)
    {
        bottomLayer.addView(cell, new EffectTeleportOutBack());
        topLayer.addView(cell, new EffectTeleportOutFront());
    }
}
