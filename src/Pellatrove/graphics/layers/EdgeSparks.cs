using System;
using pellatrove.assets;
using pellatrove.game;
using pellatrove.loader;
using quorlin;
using quorlin.display;
using quorlin.particles;
using vantex.geom;

namespace pellatrove.graphics.layers;

/// <summary>Sparks that stream along the edges of cells.</summary>
public class EdgeSparks
{
    const float HALF_CELL = CellsLayer.CELL_SIZE / 2f;

    readonly PDParticleSystemOptimized _level, _upright;

    EdgeSparks(PDParticleSystemOptimized level, PDParticleSystemOptimized upright) => (_level, _upright) = (level, upright);

    /// <summary>None while the pictures are not loaded.</summary>
    /// <param name="color">That of the particles' description, when none is given.</param>
    public static EdgeSparks? create(DisplayObjectContainer parent, ColorArgb? color = null)
    {
        if (create(parent, CoreLoader.PARTICLE_CONFIG_HORIZONTAL, HALF_CELL, 0) is not { } level
            || create(parent, CoreLoader.PARTICLE_CONFIG_VERTICAL, 0, HALF_CELL) is not { } upright) return null;

        if (color is { } start) level.startColor = upright.startColor = start;
        return new EdgeSparks(level, upright);
    }

    /// <summary>Adds the sides of a cell beyond which there is none of its group.</summary>
    public void outline(int x, int y, Func<int, int, bool> isOfGroup)
    {
        var (centerX, centerY) = CellsLayer.center(x, y);
        foreach (var side in Direction.NORMAL)
        {
            if (isOfGroup(x + side.x, y + side.y)) continue;

            var system = side.x == 0 ? _level : _upright;
            system.addEmitPoint(new Point(centerX + side.x * HALF_CELL, centerY + side.y * HALF_CELL));
        }
    }

    public void start()
    {
        _level.start();
        _upright.start();
    }

    /// <summary>Forgets all sides.</summary>
    public void clear()
    {
        foreach (var system in (PDParticleSystemOptimized[])[_level, _upright])
        {
            system.stop(true);
            system.clear();
        }
    }

    public void dispose()
    {
        foreach (var system in (PDParticleSystemOptimized[])[_level, _upright])
        {
            system.stop(true);
            Quorlin.current?.juggler.remove(system);
            system.removeFromParent(true);
        }
    }

    static PDParticleSystemOptimized? create(DisplayObjectContainer parent, string config, float emitterX, float emitterY)
    {
        if (AssetManager.getObject(config) is not string description
            || GraphicsFactory.getTextureByName(StoneAssets.FIELD_GLOW_PARTICLE) is not { } texture) return null;

        var system = PDParticleSystemOptimized.createParticleSystem(description, texture, emitterX, emitterY, config);
        parent.addChild(system);
        return system;
    }
}
