/*
 * Computes a layer of a note into a buffer that it reuses, in blocks of 32 samples. Render first
 * works out the time and frequency of each block, then fills the buffer with noise or a sum of
 * decaying tones, filters it if the layer has a cut, and lastly applies the loudness in place. As
 * the buffer belongs to the instance, two threads must not share a Voice, and a caller must use up
 * a result before it asks for the next.
 */
using System.Runtime.InteropServices;
using System.Runtime.Intrinsics;

namespace ContentBuild.Sound;

/// <summary>Computes one layer of one note. Pitch and filter change from block to block, the loudness within blocks too.</summary>
sealed class Voice
{
    public const int Rate = 44100;
    /// <summary>
    /// Must stay a multiple of eight, since AddTone views each block as vectors of eight doubles,
    /// four of them here, and the cast would drop a remainder.
    /// </summary>
    const int Block = 32;

    /// <summary>
    /// Grows to twice the need and never shrinks. It keeps old samples, so whatever fills it must
    /// overwrite or clear first.
    /// </summary>
    double[] _samples = [];

    /// <returns>Good until the next call.</returns>
    public ReadOnlySpan<double> Render(Layer layer, int pitch, double force, double length, Noise noise)
    {
        var end = length + layer.Rel;
        // Rounds up to whole blocks beyond the end: 0.5 seconds are 22050 samples, or 689.06
        // blocks, so 690 blocks are made.
        var times = new double[(int)Math.Floor(end * Rate / Block) + 1];
        for (var b = 0; b < times.Length; b++)
            times[b] = (double)(b * Block) / Rate;
        var hertz = new double[times.Length];
        if (layer.Bend.Length > 1 || layer.Vib[1] != 0)
            hertz = Array.ConvertAll(times, HertzAt);
        else
            Array.Fill(hertz, HertzAt(0));

        if (_samples.Length < times.Length * Block)
            _samples = new double[times.Length * Block * 2];
        var samples = _samples.AsSpan(0, times.Length * Block);
        if (layer.Tones == null)
            Fill(samples, noise);
        else
            PutTones(samples, layer.Tones, hertz, pitch, force);
        if (layer.Cut != null)
            Filter(samples, layer, layer.Cut, times, hertz);
        Shape(samples, layer, times, end);
        return samples;

        // Pitch 69 is 440 hertz and 12 steps double it, so 81 gives 880. The vibrato grows from
        // nothing to its full depth over the first half second.
        double HertzAt(double t) => 440 * Exact.Exp2(
            (pitch - 69 + Exact.Line(layer.Bend, t) + layer.Vib[1] * Math.Min(1, 2 * t) * Exact.Sine(layer.Vib[0] * t)) / 12);
    }

    static void Fill(Span<double> samples, Noise noise)
    {
        for (var i = 0; i < samples.Length; i++)
            samples[i] = noise.Next();
    }

    /// <summary>The first tone keeps its level whatever the force, so a harder note is a brighter one.</summary>
    static void PutTones(Span<double> samples, double[][] tones, double[] hertz, int pitch, double force)
    {
        samples.Clear();
        foreach (var (number, tone) in tones.Index())
            AddTone(samples, hertz, tone[0], tone[1] * (number > 0 ? force : 1), Fall(tone[2], pitch));
    }

    /// <summary>
    /// The factor for one sample, such that the level halves after the given seconds at pitch 72.
    /// Higher notes die sooner: with a half of 1, pitch 96 halves in 22050 samples instead of
    /// 44100. Zero means no fall at all.
    /// </summary>
    static double Fall(double half, int pitch) => half == 0 ? 1 : Exact.Exp2(-1 / (half * Rate * Exact.Exp2((72 - pitch) / 24.0)));

    /// <summary>A point that turns around the middle and falls towards it; its height is the tone.</summary>
    /// <remarks>It is followed at eight moments side by side, each of which jumps over the other seven.</remarks>
    static void AddTone(Span<double> samples, double[] hertz, double ratio, double level, double fall)
    {
        // NaN equals nothing, so the first block always computes the turns. The point starts at
        // height zero, so the tone sets in without a jump.
        var (x, y, old) = (Vector512.CreateScalar(level), Vector512<double>.Zero, double.NaN);
        var (c, s) = (Vector512<double>.Zero, Vector512<double>.Zero);
        for (var b = 0; b < hertz.Length; b++)
        {
            var hz = hertz[b] * ratio;
            var (x0, y0) = (x[0], y[0]);
            // Ends the tone for the rest of the note, even if its pitch would sink again, once it
            // is above 16000 hertz or its level is below 0.00001.
            if (hz > 16000 || x0 * x0 + y0 * y0 < 1e-10)
                break;
            if (hz != old)
            {
                old = hz;
                // A quarter turn more makes the sine a cosine. The new turns start from the first
                // place of x and y, which is the next sample due, so a change of pitch keeps phase
                // and level.
                Turns(fall * Exact.Sine(hz / Rate + 0.25), fall * Exact.Sine(hz / Rate), out var turnsC, out var turnsS, out c, out s);
                (x, y) = (turnsC * x0 - turnsS * y0, turnsS * x0 + turnsC * y0);
            }
            foreach (ref var eight in MemoryMarshal.Cast<double, Vector512<double>>(samples.Slice(b * Block, Block)))
            {
                eight += y;
                (x, y) = (c * x - s * y, s * x + c * y);
            }
        }
    }

    /// <summary>The turns by none to seven steps, and in each place of the last two the turn by eight.</summary>
    static void Turns(double c, double s, out Vector512<double> turnsC, out Vector512<double> turnsS, out Vector512<double> c8, out Vector512<double> s8)
    {
        // The fall is part of c and s, so their squares don't add up to 1 and shorter formulas
        // that rely on that would be wrong here.
        var (c2, s2) = (c * c - s * s, 2 * c * s);
        var (c3, s3) = (c2 * c - s2 * s, s2 * c + c2 * s);
        var (c4, s4) = (c2 * c2 - s2 * s2, 2 * c2 * s2);
        var (low, high) = (Vector256.Create(1, c, c2, c3), Vector256.Create(0, s, s2, s3));
        // The upper four places are the lower four turned by four more steps.
        turnsC = Vector512.Create(low, low * c4 - high * s4);
        turnsS = Vector512.Create(high, high * c4 + low * s4);
        (c8, s8) = (Vector512.Create(c4 * c4 - s4 * s4), Vector512.Create(2 * c4 * s4));
    }

    static void Filter(Span<double> samples, Layer layer, double[][] cut, double[] times, double[] hertz)
    {
        var (k, low, band) = (1 / layer.Q, 0.0, 0.0);
        var (old, g) = (double.NaN, 0.0);
        for (var b = 0; b < times.Length; b++)
        {
            // The cut is a multiple of the note's frequency, so the filter follows the pitch. The
            // cap keeps w at about 0.18 or less, away from 0.25, where the cosine below would be
            // zero.
            var w = Math.Min(Exact.Line(cut, times[b]) * hertz[b], 16000) / Rate / 2;
            if (w != old)
                (old, g) = (w, Exact.Sine(w) / Exact.Sine(w + 0.25));
            // The high part depends on the band and low parts of the same sample; d solves that in
            // one step.
            var d = 1 / (1 + g * (g + k));
            foreach (ref var sample in samples.Slice(b * Block, Block))
            {
                var h = (sample - (g + k) * band - low) * d;
                var m = band + g * h;
                var l = low + g * m;
                (band, low) = (m + g * h, l + g * m);
                // The factor k brings the band's peak to a gain of 1 whatever Q is.
                sample = layer.Band ? k * m : l;
            }
        }
    }

    static void Shape(Span<double> samples, Layer layer, double[] times, double end)
    {
        var from = LoudnessAt(0);
        for (var b = 0; b < times.Length; b++)
        {
            // The last block runs down to zero, so that the sound doesn't break off.
            var to = b + 1 < times.Length ? LoudnessAt(b + 1) : 0;
            var step = (to - from) / Block;
            for (var i = 0; i < Block; i++)
                samples[b * Block + i] *= from + step * i;
            from = to;
        }

        double LoudnessAt(int block)
        {
            var t = times[block];
            // The second factor stays 1 up to the note's length and then sinks to 0 over Rel.
            var loudness = Exact.Line(layer.Env, t) * Math.Min(1, Math.Max(0, (end - t) / layer.Rel));
            // With a depth of 0.4 the tremolo swings between 0.6 and 1, so it only ever lowers the
            // loudness.
            return layer.Trem[1] == 0 ? loudness : loudness * (1 - layer.Trem[1] * (0.5 + 0.5 * Exact.Sine(layer.Trem[0] * t)));
        }
    }
}
