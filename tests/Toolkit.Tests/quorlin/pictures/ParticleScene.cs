/*
 * Fills a sprite with three particle systems for a picture test and runs them until they have
 * spread. fill builds each system from TestParticles' description and the "letter" texture, and
 * start places it, hands it to the juggler and sets it going. A Quorlin must already be current,
 * as start takes the juggler from it.
 */
using Platform;
using quorlin;
using quorlin.display;
using quorlin.particles;
using Toolkit.Tests.quorlin.particles;
using vantex.geom;

namespace Toolkit.Tests.quorlin.pictures;

/// <summary>Particles that leave nothing to chance, after half a second.</summary>
static class ParticleScene
{
    public static void fill(Sprite root)
    {
        var letter = TestAtlas.make().getTexture("letter")!;
        var fountain = new PDParticleSystem(TestParticles.describe(
            ("angle", 60), ("speed", 400), ("rotationEnd", 180), ("startParticleSize", 40), ("finishParticleSize", 8)), letter);
        fountain.gravityY = -600;
        start(root, fountain, 40, 250);

        var ring = new PDParticleSystem(TestParticles.describe(
            ("emitterType", 1), ("maxRadius", 60), ("minRadius", 20), ("rotatePerSecond", 500), ("finishParticleSize", 30)),
            letter);
        ring.alpha = 0.5f;
        start(root, ring, 300, 80);

        // Three points, one of them outside the clip.
        var clip = new Sprite { x = 240, y = 170, clipRect = new Rectangle(0, 0, 200, 120) };
        root.addChild(clip);
        var glow = new PDParticleSystemOptimized(TestParticles.describe(
            ("angle", 90), ("speed", 180), ("startParticleSize", 24), ("blendFuncSource", 770), ("blendFuncDestination", 1)),
            letter);
        start(clip, glow, 0, 0);
        // Points are in the clip's own coordinates: x = 30 and 110 lie within its width of 200, x
        // = 260 lies 60 beyond it, so particles born there test the clipping.
        glow.addEmitPoint(new Point(30, 100));
        glow.addEmitPoint(new Point(110, 80));
        glow.addEmitPoint(new Point(260, 80));
        // The frames run only after all three systems have started, so each has the same age in
        // the picture.
        for (var i = 0; i < 30; i++)
            Host.Step();
    }

    static void start(Sprite parent, ParticleSystem system, float x, float y)
    {
        (system.x, system.y) = (x, y);
        parent.addChild(system);
        Quorlin.current!.juggler.add(system);
        system.start();
    }
}
