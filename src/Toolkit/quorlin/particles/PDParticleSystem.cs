/*
 * Gives particles their own random course at birth and moves them along it. The constructor reads
 * the description before Init, which needs its numbers. After that the base class calls
 * createParticle for new places, initParticle for each birth and advanceParticle for each step.
 * Birth turns start and end values into changes per second, so that a step has little more to do
 * than add them up.
 */
using quorlin.textures;

namespace quorlin.particles;

/// <summary>Particles as a description in the Particle Designer format wants them.</summary>
/// <remarks>A variance is how far a particle's own value may lie from the given one. Angles are in radians.</remarks>
public partial class PDParticleSystem : ParticleSystem
{
    /// <summary>Particles fly off and are drawn in a direction, to the emitter or around it.</summary>
    public const int EMITTER_TYPE_GRAVITY = 0;

    /// <summary>Particles circle around the emitter.</summary>
    public const int EMITTER_TYPE_RADIAL = 1;

    float mLifespan;
    int mMaxNumParticles;

    /// <param name="config">The description, in XML.</param>
    /// <param name="file">What errors call it.</param>
    public PDParticleSystem(string config, QuorlinTexture texture, string file = "")
    {
        parseConfig(config, file);
        // Relies on parseConfig having set both fields, with mLifespan at least 0.01.
        Init(texture, mMaxNumParticles / mLifespan, mMaxNumParticles, mMaxNumParticles);
    }

    /// <summary>
    /// The casts in initParticle and advanceParticle depend on this type.
    /// </summary>
    protected override Particle createParticle() => new PDParticle();

    protected override void initParticle(Particle aParticle)
    {
        var particle = (PDParticle)aParticle;
        var lifespan = vary(mLifespan, lifespanVariance);
        particle.currentTime = 0;
        particle.totalTime = MathF.Max(lifespan, 0);
        // A variance above the lifespan can bring it to 0 or less: 1 with a variance of 2 may give
        // -0.5. The divisions below would then go wrong, and bear doesn't count a particle whose
        // totalTime is 0.
        if (lifespan <= 0)
            return;

        (particle.startX, particle.startY) = (emitterX, emitterY);
        particle.x = vary(emitterX, emitterXVariance);
        particle.y = vary(emitterY, emitterYVariance);

        var (sin, cos) = MathF.SinCos(vary(emitAngle, emitAngleVariance));
        var particleSpeed = vary(speed, speedVariance);
        (particle.velocityX, particle.velocityY) = (particleSpeed * cos, particleSpeed * sin);

        particle.emitRadius = vary(maxRadius, maxRadiusVariance);
        // Going from radius 100 to 20 in 4 seconds makes -20 a second.
        particle.emitRadiusDelta = (vary(minRadius, minRadiusVariance) - particle.emitRadius) / lifespan;
        particle.emitRotation = vary(emitAngle, emitAngleVariance);
        // Already a speed, so it isn't divided by the lifespan as the other changes are.
        particle.emitRotationDelta = vary(rotatePerSecond, rotatePerSecondVariance);
        particle.radialAcceleration = vary(radialAcceleration, radialAccelerationVariance);
        particle.tangentialAcceleration = vary(tangentialAcceleration, tangentialAccelerationVariance);

        // Sizes are widths in the texture's units: 16 on a texture 32 wide is a scale of 0.5. The
        // height follows in proportion. The limit of 0.1 applies after the variance, which could
        // otherwise turn the size negative.
        var firstSize = MathF.Max(0.1f, vary(startSize, startSizeVariance)) / texture.width;
        var lastSize = MathF.Max(0.1f, vary(endSize, endSizeVariance)) / texture.width;
        particle.scale = firstSize;
        particle.scaleDelta = (lastSize - firstSize) / lifespan;

        particle.color = vary(startColor, startColorVariance);
        particle.colorArgbDelta = (vary(endColor, endColorVariance) - particle.color) * (1 / lifespan);

        particle.rotation = vary(startRotation, startRotationVariance);
        particle.rotationDelta = (vary(endRotation, endRotationVariance) - particle.rotation) / lifespan;
    }

    protected override void advanceParticle(Particle aParticle, float passedTime)
    {
        var particle = (PDParticle)aParticle;

        // None outlives its time, so that it ends exactly as described.
        var time = MathF.Min(passedTime, particle.totalTime - particle.currentTime);
        // With a life of 1 second and an age of 0.99, a step of 0.033 counts as 0.01. The base
        // class retires the particle in a later step, once its age has reached totalTime.
        particle.currentTime += time;
        if (emitterType == EMITTER_TYPE_RADIAL)
            circle(particle, time);
        else
            fly(particle, time);
        particle.scale += particle.scaleDelta * time;
        particle.rotation += particle.rotationDelta * time;
        particle.color += particle.colorArgbDelta * time;
    }

    void circle(PDParticle particle, float time)
    {
        particle.emitRotation += particle.emitRotationDelta * time;
        particle.emitRadius += particle.emitRadiusDelta * time;
        var (sin, cos) = MathF.SinCos(particle.emitRotation);
        // Uses the emitter's present place, so the circle travels with it, and overwrites the
        // position drawn at birth. Because of the minus, a rotation of 0 lies to the left of the
        // emitter.
        particle.x = emitterX - cos * particle.emitRadius;
        particle.y = emitterY - sin * particle.emitRadius;
    }

    void fly(PDParticle particle, float time)
    {
        var (dx, dy) = (particle.x - particle.startX, particle.y - particle.startY);
        // The minimum avoids dividing by zero while the particle is still at its start; the
        // direction is then 0 and gravity alone changes its velocity.
        var distance = MathF.Max(MathF.Sqrt(dx * dx + dy * dy), 0.01f);
        var (radialX, radialY) = (dx / distance, dy / distance);
        var (outwards, around) = (particle.radialAcceleration, particle.tangentialAcceleration);
        // The sideways push is the outward direction turned by a quarter: right of the start, a
        // positive one raises y. Velocity changes first, so the move below already uses the new
        // one.
        particle.velocityX += time * (radialX * outwards + gravityX - radialY * around);
        particle.velocityY += time * (radialY * outwards + gravityY + radialX * around);
        particle.x += particle.velocityX * time;
        particle.y += particle.velocityY * time;
    }

    /// <summary>
    /// The random factor runs from -1 up to 1, so 10 with a variance of 3 gives 7 to 13.
    /// </summary>
    static float vary(float value, float variance) => value + variance * (2 * Random.Shared.NextSingle() - 1);

    static ColorArgb vary(ColorArgb color, ColorArgb variance) => new(
        vary(color.red, variance.red), vary(color.green, variance.green),
        vary(color.blue, variance.blue), vary(color.alpha, variance.alpha));
}
