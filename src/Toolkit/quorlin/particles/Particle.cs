namespace quorlin.particles;

/// <summary>One of the many small pictures of a particle system. It is used again when its life is over.</summary>
public class Particle
{
    public float x, y;

    /// <summary>As a multiple of the texture's size.</summary>
    public float scale = 1;

    /// <summary>In radians.</summary>
    public float rotation;

    public ColorArgb color = new(1, 1, 1, 1);

    /// <summary>Seconds since it was born.</summary>
    public float currentTime;

    /// <summary>Seconds that it lives.</summary>
    public float totalTime = 1;
}
