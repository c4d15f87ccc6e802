namespace quorlin.particles;

/// <summary>A particle that knows how each of its values goes on.</summary>
public class PDParticle : Particle
{
    /// <summary>Change in a second.</summary>
    public ColorArgb colorArgbDelta;

    /// <inheritdoc cref="colorArgbDelta"/>
    public float scaleDelta, rotationDelta;

    /// <summary>Where the emitter was when the particle left it.</summary>
    public float startX, startY;

    public float velocityX, velocityY;
    public float radialAcceleration, tangentialAcceleration;

    /// <summary>Its place around a radial emitter, and the change of that in a second.</summary>
    public float emitRadius, emitRadiusDelta, emitRotation, emitRotationDelta;
}
