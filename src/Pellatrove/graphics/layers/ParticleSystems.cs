using pellatrove.assets;
using pellatrove.game;
using pellatrove.loader;
using quorlin;
using quorlin.display;
using quorlin.particles;
using vantex.geom;

namespace pellatrove.graphics.layers;

/// <summary>Sparks of one colour that stream along the edges of cells.</summary>
public class ParticleSystems
{
    /// <summary>By the kind of stone that they stand for.</summary>
    public static readonly Dictionary<StoneType, ColorArgb> START_COLORS = new()
    {
        [StoneType.RED] = new(1, 0, 0, 1),
        [StoneType.BLUE] = new(0, 0.41f, 0.78f, 1),
        [StoneType.GREEN] = new(0.5f, 1, 0.28f, 1),
        [StoneType.YELLOW] = new(1, 1, 0, 1),
        [StoneType.ORANGE] = new(1, 0.47f, 0.28f, 1),
        [StoneType.PURPLE] = new(1, 0, 1, 1),
        [StoneType.PINK] = new(1, 0.17f, 0.48f, 1),
        [StoneType.RANDOM] = new(1, 1, 1, 0.81f),
    };

    const float HALF_CELL = CellsLayer.CELL_SIZE / 2f;

    /// <summary>For the edges of each direction.</summary>
    public readonly PDParticleSystemOptimized horisontal, vertical;

    ParticleSystems(PDParticleSystemOptimized horisontal, PDParticleSystemOptimized vertical) =>
        (this.horisontal, this.vertical) = (horisontal, vertical);

    /// <summary>None while the pictures are not loaded.</summary>
    /// <param name="stoneType">Without one, the sparks have the colour of their description.</param>
    public static ParticleSystems? create(DisplayObjectContainer parent, StoneType? stoneType = null)
    {
        if (create(parent, CoreLoader.PARTICLE_CONFIG_HORIZONTAL, HALF_CELL, 0) is not { } horisontal
            || create(parent, CoreLoader.PARTICLE_CONFIG_VERTICAL, 0, HALF_CELL) is not { } vertical) return null;

        if (stoneType != null) horisontal.startColor = vertical.startColor = START_COLORS[stoneType];
        return new ParticleSystems(horisontal, vertical);
    }

    /// <summary>Adds the sides of a cell beyond which there is none of its group.</summary>
    public void outline(int x, int y, Func<int, int, bool> isOfGroup)
    {
        var (centerX, centerY) = CellsLayer.center(x, y);
        foreach (var side in Direction.NORMAL)
        {
            if (isOfGroup(x + side.x, y + side.y)) continue;

            var system = side.x == 0 ? horisontal : vertical;
            system.addEmitPoint(new Point(centerX + side.x * HALF_CELL, centerY + side.y * HALF_CELL));
        }
    }

    public virtual void start()
    {
        horisontal.start();
        vertical.start();
    }

    /// <summary>Forgets all sides.</summary>
    public virtual void stop()
    {
        horisontal.stop(true);
        vertical.stop(true);
    }

    public virtual void destroy()
    {
        removeSystem(horisontal);
        removeSystem(vertical);
    }

    public virtual void removeSystem(PDParticleSystemOptimized system)
    {
        system.stop(true);
        Quorlin.current?.juggler.remove(system);
        system.removeFromParent(true);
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
