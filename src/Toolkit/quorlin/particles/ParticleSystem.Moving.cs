using Platform;

namespace quorlin.particles;

/// <remarks>This part lets particles be born, move and die.</remarks>
public partial class ParticleSystem : IAnimatable
{
    /// <summary>After a pause, particles must not come in a burst.</summary>
    const float LONGEST_STEP = 0.033f;

    /// <summary>The first <see cref="numParticles"/> are alive; the others wait to be used.</summary>
    readonly List<Particle> mParticles = [];

    readonly VertexData mVertexData = new();

    /// <summary>Of the texture that the system was made with.</summary>
    Vec2[]? _uvs;

    /// <summary>Seconds of emission that have yet to bring particles.</summary>
    float mFrameTime;

    /// <summary>Seconds until no more particles come; the largest number for ever.</summary>
    float mEmissionTime;

    /// <summary>Particles in a second.</summary>
    public float emissionRate { get; set; }

    public float emitterX { get; set; }
    public float emitterY { get; set; }
    public int numParticles { get; private set; }
    public int capacity => mParticles.Count;
    public bool isEmitting => mEmissionTime > 0 && emissionRate > 0;

    /// <param name="duration">In seconds; the largest number for no end.</param>
    public void start(float duration = float.MaxValue)
    {
        mSceneNode.Shown = true;
        if (emissionRate != 0)
            mEmissionTime = duration;
    }

    /// <summary>Hides the particles at once.</summary>
    /// <param name="clearParticles">Otherwise the next start goes on with them.</param>
    public void stop(bool clearParticles = false)
    {
        mSceneNode.Shown = false;
        mEmissionTime = 0;
        if (clearParticles)
            clear();
    }

    public virtual void clear()
    {
        numParticles = 0;
        updateMesh();
    }

    /// <summary>Adds particles of any age at once.</summary>
    public void populate(int count)
    {
        count = Math.Min(count, maxCapacity - numParticles);
        if (numParticles + count > capacity)
            raiseCapacity(numParticles + count - capacity);
        for (; count > 0; count--)
        {
            var particle = mParticles[numParticles++];
            initParticle(particle);
            advanceParticle(particle, Random.Shared.NextSingle() * particle.totalTime);
        }
    }

    public virtual void advanceTime(float time)
    {
        time = MathF.Min(time, LONGEST_STEP);
        age(time);
        if (mEmissionTime > 0)
            emit(time);
        updateMesh();
    }

    protected virtual Particle createParticle() => new();

    protected virtual void initParticle(Particle particle)
    {
        (particle.x, particle.y) = (emitterX, emitterY);
        (particle.currentTime, particle.totalTime) = (0, 1);
        particle.color = ColorArgb.fromRgb((uint)Random.Shared.Next(0xFFFFFF));
    }

    protected virtual void advanceParticle(Particle particle, float passedTime)
    {
        particle.y += 250 * passedTime;
        particle.scale = particle.currentTime / particle.totalTime;
        particle.currentTime += passedTime;
    }

    void age(float time)
    {
        for (var i = 0; i < numParticles;)
        {
            var particle = mParticles[i];
            if (particle.currentTime < particle.totalTime)
            {
                advanceParticle(particle, time);
                i++;
                continue;
            }
            // The last one alive takes its place.
            numParticles--;
            (mParticles[i], mParticles[numParticles]) = (mParticles[numParticles], particle);
        }
    }

    void emit(float time)
    {
        mFrameTime += time;
        while (mFrameTime > 0 && emissionRate > 0)
        {
            if (numParticles < maxCapacity)
                bear();
            mFrameTime -= 1 / emissionRate;
        }
        if (mEmissionTime != float.MaxValue)
            mEmissionTime = MathF.Max(0, mEmissionTime - time);
    }

    /// <summary>The earlier in a frame a particle is born, the further it has come at its end.</summary>
    void bear()
    {
        if (numParticles == capacity)
            raiseCapacity(Math.Max(capacity, 1));
        var particle = mParticles[numParticles];
        initParticle(particle);
        if (particle.totalTime <= 0)
            return;
        advanceParticle(particle, mFrameTime);
        numParticles++;
    }

    void raiseCapacity(int byAmount)
    {
        var newCapacity = Math.Min(maxCapacity, capacity + byAmount);
        if (newCapacity <= capacity)
            return;
        var quad = new VertexData(1);
        _uvs ??= mTexture.getUVs();
        for (var corner = 0; corner < 4; corner++)
            quad.setTexCoords(corner, _uvs[corner]);
        mVertexData.append(quad, newCapacity - capacity);
        while (mParticles.Count < newCapacity)
            mParticles.Add(createParticle());
    }

    void updateMesh()
    {
        for (var i = 0; i < numParticles; i++)
        {
            var particle = mParticles[i];
            var (sin, cos) = MathF.SinCos(particle.rotation);
            var across = new Vec2(cos, sin) * ((int)(mTexture.width * particle.scale) >> 1);
            var up = new Vec2(-sin, cos) * ((int)(mTexture.height * particle.scale) >> 1);
            var middle = new Vec2(particle.x, particle.y);
            var color = particle.color.toEngineColor32();
            setCorner(4 * i, middle - across - up, color);
            setCorner(4 * i + 1, middle + across - up, color);
            setCorner(4 * i + 2, middle - across + up, color);
            setCorner(4 * i + 3, middle + across + up, color);
        }
        mVertexData.toMesh(_mesh);
        _mesh.UsedIndices = 6 * numParticles;
    }

    void setCorner(int vertexID, Vec2 place, Rgba8 color)
    {
        mVertexData.setPosition(vertexID, place.X, place.Y);
        mVertexData.setColor32(vertexID, color);
    }
}
