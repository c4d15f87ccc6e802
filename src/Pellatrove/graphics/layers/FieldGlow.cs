using injection;
using pellatrove.assets;
using pellatrove.game;
using pellatrove.loader;
using quorlin;
using quorlin.display;
using quorlin.particles;
using vantex.geom;

namespace pellatrove.graphics.layers;

/// <summary>Lets sparks stream along the edge of the board.</summary>
public class FieldGlow() : BaseLayer(LayersSortOrder.LAYER_FIELD_GLOW)
{
    const float HALF_CELL = CellsLayer.CELL_SIZE / 2f;

    [Injected] protected CellsLayer _cells;
    [Injected] protected FieldTable _table;

    /// <summary>For level edges and for upright ones; none while nothing glows.</summary>
    protected (PDParticleSystemOptimized level, PDParticleSystemOptimized upright)? _systems;

    public virtual void populate()
    {
        if (_systems != null || create(CoreLoader.PARTICLE_CONFIG_HORIZONTAL, HALF_CELL, 0) is not { } level
            || create(CoreLoader.PARTICLE_CONFIG_VERTICAL, 0, HALF_CELL) is not { } upright) return;

        _systems = (level, upright);
        var area = _table.activeArea;
        for (var y = area.posY; y < area.boundsY; y++)
            for (var x = area.posX; x < area.boundsX; x++)
                if (isShown(x, y)) outline(x, y, level, upright);
        level.start();
        upright.start();
    }

    public virtual void hideGlow()
    {
        if (_systems is not var (level, upright)) return;

        remove(level);
        remove(upright);
        _systems = null;
    }

    public override void dispose()
    {
        if (mDisposed) return;

        hideGlow();
        base.dispose();
    }

    void outline(int x, int y, PDParticleSystemOptimized level, PDParticleSystemOptimized upright)
    {
        var cell = _cells.getCell(x, y)!;
        foreach (var side in Direction.NORMAL)
        {
            if (isShown(x + side.x, y + side.y)) continue;

            var system = side.x == 0 ? level : upright;
            system.addEmitPoint(new Point(cell.x + side.x * HALF_CELL, cell.y + side.y * HALF_CELL));
        }
    }

    /// <summary>Cells between the arrows of a spawner belong to the board, though nothing is seen of them.</summary>
    bool isShown(int x, int y) =>
        _table.activeArea.contains(x, y) && _cells.getCell(x, y) is { } view
        && (view.visible || CellDropArrowType.isSpecialDropArrowsSurrounded(_table.getCell(x, y)?.dropData));

    PDParticleSystemOptimized? create(string config, float emitterX, float emitterY)
    {
        if (AssetManager.getObject(config) is not string description
            || GraphicsFactory.getTextureByName(StoneAssets.FIELD_GLOW_PARTICLE) is not { } texture) return null;

        var system = PDParticleSystemOptimized.createParticleSystem(description, texture, emitterX, emitterY, config);
        addChild(system);
        return system;
    }

    static void remove(PDParticleSystemOptimized system)
    {
        system.stop(true);
        Quorlin.current?.juggler.remove(system);
        system.removeFromParent(true);
    }
}
