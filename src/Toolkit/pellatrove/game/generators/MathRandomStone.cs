namespace pellatrove.game.generators;

/// <summary>One stream of random numbers: the 32-bit Mersenne Twister MT19937 with the game's own derived draws.</summary>
public class MathRandomStone
{
    const int SIZE = 624;
    const int MIDDLE = 397;
    const uint TWIST = 0x9908B0DF;

    protected readonly uint[] _mt = new uint[SIZE];
    protected int _mti;
    protected int _randomInput;

    /// <param name="seed">0 stands for the largest seed, not for a random one.</param>
    public MathRandomStone(int seed = 0) => setRandomInput(seed == 0 ? int.MaxValue : seed);

    public virtual void setRandomInput(int seed)
    {
        _randomInput = seed;
        initGenRand(seed);
    }

    /// <summary>A number from 0 to max - 1; a max of 0 answers 0 and draws nothing.</summary>
    public virtual int nextInt(int max) => max == 0 ? 0 : (genRandInt32() & int.MaxValue) % max;

    /// <summary>A number in [0, 1) with nine decimal places.</summary>
    public virtual double nextDouble()
    {
        // The low 24 bits as a fraction, times 10^9, cut to a whole number: exact in integers.
        var billionths = next(24) * 1953125L >> 15;
        return billionths / 1e9;
    }

    /// <summary>The low bits of the next word; 0 for 0 or 32 bits.</summary>
    public virtual int next(int bits) => genRandInt32() & ((1 << bits) - 1);

    public virtual void initGenRand(int seed)
    {
        var word = (uint)seed;
        _mt[0] = word;
        for (var i = 1; i < SIZE; i++)
        {
            word = 1812433253u * (word ^ (word >> 30)) + (uint)i;
            _mt[i] = word;
        }
        _mti = SIZE;
    }

    public virtual int genRandInt32()
    {
        if (_mti >= SIZE) regenerate();

        var y = _mt[_mti++];
        y ^= y >> 11;
        y ^= (y << 7) & 0x9D2C5680;
        y ^= (y << 15) & 0xEFC60000;
        y ^= y >> 18;
        return (int)y;
    }

    void regenerate()
    {
        Span<uint> mt = _mt;
        var k = 0;
        for (; k < SIZE - MIDDLE; k++) mt[k] = mt[k + MIDDLE] ^ twist(mt[k], mt[k + 1]);
        for (; k < SIZE - 1; k++) mt[k] = mt[k + MIDDLE - SIZE] ^ twist(mt[k], mt[k + 1]);
        mt[k] = mt[MIDDLE - 1] ^ twist(mt[k], mt[0]);
        _mti = 0;
    }

    static uint twist(uint high, uint low) =>
        (((high & 0x80000000) | (low & 0x7FFFFFFF)) >> 1) ^ ((0 - (low & 1)) & TWIST);
}
