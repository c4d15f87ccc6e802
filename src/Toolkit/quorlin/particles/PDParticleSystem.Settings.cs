/*
 * Fills the system's settings from an XML description and lets callers change them afterwards. The
 * constructor calls parseConfig, which has ParticleDescription look up the values and read store
 * them. Most settings are used when a particle is born, so a later change shows in new particles,
 * while those alive keep the values they drew.
 */
using System.Xml;
using vantex.errors;

namespace quorlin.particles;

/// <remarks>This part holds what a description tells, and reads it.</remarks>
public partial class PDParticleSystem
{
    /// <summary>
    /// Looked up at each step, so a change also redirects particles that are alive. Any value but
    /// EMITTER_TYPE_RADIAL makes them fly.
    /// </summary>
    public int emitterType { get; set; }
    public float emitterXVariance { get; set; }
    public float emitterYVariance { get; set; }
    public float lifespanVariance { get; set; }
    public float startSize { get; set; }
    public float startSizeVariance { get; set; }
    public float endSize { get; set; }
    public float endSizeVariance { get; set; }
    /// <summary>
    /// Serves both emitter types: as the direction of flight and as the starting place on the
    /// circle.
    /// </summary>
    public float emitAngle { get; set; }
    public float emitAngleVariance { get; set; }
    public float startRotation { get; set; }
    public float startRotationVariance { get; set; }
    public float endRotation { get; set; }
    public float endRotationVariance { get; set; }
    public float speed { get; set; }
    public float speedVariance { get; set; }
    /// <summary>
    /// Unlike most settings, gravity is read at each step and so acts at once on particles in
    /// flight.
    /// </summary>
    public float gravityX { get; set; }
    public float gravityY { get; set; }
    public float radialAcceleration { get; set; }
    public float radialAccelerationVariance { get; set; }
    public float tangentialAcceleration { get; set; }
    public float tangentialAccelerationVariance { get; set; }
    /// <summary>
    /// A circling particle starts at this distance and reaches minRadius at the end of its life, so
    /// it moves inwards if this is the larger one.
    /// </summary>
    public float maxRadius { get; set; }
    public float maxRadiusVariance { get; set; }
    public float minRadius { get; set; }
    public float minRadiusVariance { get; set; }
    public float rotatePerSecond { get; set; }
    public float rotatePerSecondVariance { get; set; }
    public ColorArgb startColor { get; set; }
    public ColorArgb startColorVariance { get; set; }
    public ColorArgb endColor { get; set; }
    public ColorArgb endColorVariance { get; set; }

    /// <summary>A change leaves the emission rate as it was.</summary>
    public float lifespan
    {
        get => mLifespan;
        // The lower limit keeps the division in updateEmissionRate away from zero. Call that
        // method afterwards if the rate should follow.
        set => mLifespan = MathF.Max(0.01f, value);
    }

    /// <summary>As many live at once; the emission rate follows.</summary>
    public int maxNumParticles
    {
        get => mMaxNumParticles;
        set
        {
            maxCapacity = value;
            // Reads the limit back instead of using value, so that the rate is worked out from
            // what maxCapacity really holds.
            mMaxNumParticles = maxCapacity;
            updateEmissionRate();
        }
    }

    /// <summary>
    /// Births per second that keep the system just full: 500 particles that live 2 seconds need
    /// 250.
    /// </summary>
    public void updateEmissionRate() => emissionRate = mMaxNumParticles / mLifespan;

    void parseConfig(string config, string file)
    {
        try
        {
            read(new ParticleDescription(config));
        }
        catch (Exception e) when (e is XmlException or FormatException)
        {
            // Broken XML and missing or unusable values end up here as one kind of error that
            // names the file. Other exceptions pass through unchanged.
            throw new ArgumentError($"The particle file \"{file}\" can't be read: {e.Message}", "PDParticleSystem");
        }
    }

    void read(ParticleDescription from)
    {
        emitterType = (int)from.number("emitterType");
        // Goes to the field, because the property would work out a rate while mLifespan is still
        // 0. The constructor hands the count to Init later.
        mMaxNumParticles = Math.Clamp((int)from.number("maxParticles"), 0, MAX_NUM_PARTICLES);
        // Goes through the property for its lower limit: a description with 0 gets 0.01, which the
        // constructor can divide by.
        lifespan = from.number("particleLifeSpan");
        lifespanVariance = from.number("particleLifespanVariance");
        emitterXVariance = from.number("sourcePositionVariance", "x");
        emitterYVariance = from.number("sourcePositionVariance", "y");
        startSize = from.number("startParticleSize");
        startSizeVariance = from.number("startParticleSizeVariance");
        endSize = from.number("finishParticleSize");
        // Lookup is case-sensitive, so the capital F has to stay, as does the uneven spelling of
        // the two lifespan names above.
        endSizeVariance = from.number("FinishParticleSizeVariance");
        emitAngle = from.angle("angle");
        emitAngleVariance = from.angle("angleVariance");
        startRotation = from.angle("rotationStart");
        startRotationVariance = from.angle("rotationStartVariance");
        endRotation = from.angle("rotationEnd");
        endRotationVariance = from.angle("rotationEndVariance");
        speed = from.number("speed");
        speedVariance = from.number("speedVariance");
        gravityX = from.number("gravity", "x");
        gravityY = from.number("gravity", "y");
        radialAcceleration = from.number("radialAcceleration");
        radialAccelerationVariance = from.number("radialAccelVariance");
        tangentialAcceleration = from.number("tangentialAcceleration");
        tangentialAccelerationVariance = from.number("tangentialAccelVariance");
        maxRadius = from.number("maxRadius");
        maxRadiusVariance = from.number("maxRadiusVariance");
        minRadius = from.number("minRadius");
        minRadiusVariance = from.number("minRadiusVariance");
        rotatePerSecond = from.angle("rotatePerSecond");
        rotatePerSecondVariance = from.angle("rotatePerSecondVariance");
        startColor = from.color("startColor");
        startColorVariance = from.color("startColorVariance");
        endColor = from.color("finishColor");
        endColorVariance = from.color("finishColorVariance");
        // An unknown blend code throws here, so the whole description is refused.
        blendFactorSource = from.blendFactor("blendFuncSource");
        blendFactorDestination = from.blendFactor("blendFuncDestination");
    }
}
