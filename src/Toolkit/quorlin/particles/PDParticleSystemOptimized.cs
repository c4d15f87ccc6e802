using Platform;
using quorlin.textures;
using vantex.geom;

namespace quorlin.particles;

/// <summary>Shows the same particles at several points, for the work of one system.</summary>
public class PDParticleSystemOptimized : PDParticleSystem
{
    public PDParticleSystemOptimized(string config, QuorlinTexture texture, string file = "") : base(config, texture, file) { }

    /// <summary>A system that the juggler moves, with sparks that fly back to where they came from.</summary>
    /// <param name="config">A description of particles.</param>
    /// <param name="emitterX">How far from a point's middle particles may begin.</param>
    /// <param name="emitterY"><inheritdoc cref="createParticleSystem" path="/param[@name='emitterX']"/></param>
    /// <param name="file">What errors call the description.</param>
    public static PDParticleSystemOptimized createParticleSystem(
        string config, QuorlinTexture texture, float emitterX, float emitterY, string file = "")
    {
        var system = new PDParticleSystemOptimized(config, texture, file)
        {
            radialAcceleration = -220,
            startSize = 15,
            startSizeVariance = 10,
            emitterXVariance = emitterX,
            emitterYVariance = emitterY,
        };
        Quorlin.current?.juggler.add(system);
        return system;
    }

    public void addEmitPoint(Point point)
    {
        var node = new Node("emitPoint");
        node.Attach(mSceneNode);
        node.Place = new Vec3(point.x, -point.y);
        addRenderer(node);
    }

    /// <summary>Removes the points too.</summary>
    public override void clear()
    {
        base.clear();
        foreach (var renderer in _renderers)
            renderer.Node.Remove();
        _renderers.Clear();
    }

    protected override void initComponents() { }
}
