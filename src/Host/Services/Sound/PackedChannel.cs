namespace Platform;

/// <summary>One channel of sound in 4 bits a sample, as WAV files hold it (IMA ADPCM): every code leads on from the sample before.</summary>
struct PackedChannel(short sample, int step)
{
    const int LastStep = 88;

    int _sample = sample;

    /// <summary>How wide the channel's steps are: a number in <see cref="Widths"/>.</summary>
    public int Step { get; private set; } = Math.Clamp(step, 0, LastStep);

    static ReadOnlySpan<short> Widths =>
    [
        7, 8, 9, 10, 11, 12, 13, 14, 16, 17, 19, 21, 23, 25, 28, 31, 34, 37, 41, 45, 50, 55, 60, 66, 73, 80, 88, 97, 107, 118, 130, 143,
        157, 173, 190, 209, 230, 253, 279, 307, 337, 371, 408, 449, 494, 544, 598, 658, 724, 796, 876, 963, 1060, 1166, 1282, 1411, 1552,
        1707, 1878, 2066, 2272, 2499, 2749, 3024, 3327, 3660, 4026, 4428, 4871, 5358, 5894, 6484, 7132, 7845, 8630, 9493, 10442, 11487,
        12635, 13899, 15289, 16818, 18500, 20350, 22385, 24623, 27086, 29794, 32767,
    ];

    static ReadOnlySpan<sbyte> Changes => [-1, -1, -1, -1, 2, 4, 6, 8];

    /// <param name="code">4 bits: the sign and how many steps.</param>
    public short Next(int code)
    {
        var way = ((code & 7) * 2 + 1) * Widths[Step] >> 3;
        _sample = Math.Clamp((code & 8) == 0 ? _sample + way : _sample - way, short.MinValue, short.MaxValue);
        Step = Math.Clamp(Step + Changes[code & 7], 0, LastStep);
        return (short)_sample;
    }

    /// <summary>The code that leads closest to a sample.</summary>
    public readonly int CodeFor(int sample) =>
        Math.Min(Math.Abs(sample - _sample) * 4 / Widths[Step], 7) | (sample < _sample ? 8 : 0);
}
