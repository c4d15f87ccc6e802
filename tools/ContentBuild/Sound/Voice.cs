using System;
using System.Linq;

namespace ContentBuild.Sound;

/// <summary>Computes one layer of one note. Pitch and filter change from block to block, the loudness within blocks too.</summary>
static class Voice
{
    public const int Rate = 44100;
    const int Block = 32;

    public static double[] Render(Layer layer, int pitch, double force, double length, Noise noise)
    {
        var end = length + layer.Rel;
        var times = new double[(int)Math.Floor(end * Rate / Block) + 1];
        for (var b = 0; b < times.Length; b++)
            times[b] = (double)(b * Block) / Rate;
        var hertz = Array.ConvertAll(times, t => 440 * Exact.Exp2(
            (pitch - 69 + Exact.Line(layer.Bend, t) + layer.Vib[1] * Math.Min(1, 2 * t) * Exact.Sine(layer.Vib[0] * t)) / 12));

        var samples = new double[times.Length * Block];
        if (layer.Tones == null)
            Fill(samples, noise);
        else
            AddTones(samples, layer.Tones, hertz, pitch, force);
        if (layer.Cut != null)
            Filter(samples, layer, layer.Cut, times, hertz);
        Shape(samples, layer, times, end);
        return samples;
    }

    static void Fill(double[] samples, Noise noise)
    {
        for (var i = 0; i < samples.Length; i++)
            samples[i] = noise.Next();
    }

    /// <summary>The first tone keeps its level whatever the force, so a harder note is a brighter one.</summary>
    static void AddTones(double[] samples, double[][] tones, double[] hertz, int pitch, double force)
    {
        foreach (var (number, tone) in tones.Index())
            AddTone(samples, hertz, tone[0], tone[1] * (number > 0 ? force : 1), Fall(tone[2], pitch));
    }

    static double Fall(double half, int pitch) => half == 0 ? 1 : Exact.Exp2(-1 / (half * Rate * Exact.Exp2((72 - pitch) / 24.0)));

    /// <summary>A point that turns around the middle and falls towards it; its height is the tone.</summary>
    static void AddTone(double[] samples, double[] hertz, double ratio, double level, double fall)
    {
        var (x, y, c, s, old) = (level, 0.0, 0.0, 0.0, double.NaN);
        for (var b = 0; b < hertz.Length; b++)
        {
            var hz = hertz[b] * ratio;
            if (hz > 16000 || x * x + y * y < 1e-10)
                break;
            if (hz != old)
                (old, c, s) = (hz, fall * Exact.Sine(hz / Rate + 0.25), fall * Exact.Sine(hz / Rate));
            foreach (ref var sample in samples.AsSpan(b * Block, Block))
            {
                sample += y;
                (x, y) = (c * x - s * y, s * x + c * y);
            }
        }
    }

    static void Filter(double[] samples, Layer layer, double[][] cut, double[] times, double[] hertz)
    {
        var (k, low, band) = (1 / layer.Q, 0.0, 0.0);
        for (var b = 0; b < times.Length; b++)
        {
            var w = Math.Min(Exact.Line(cut, times[b]) * hertz[b], 16000) / Rate / 2;
            var g = Exact.Sine(w) / Exact.Sine(w + 0.25);
            var d = 1 / (1 + g * (g + k));
            foreach (ref var sample in samples.AsSpan(b * Block, Block))
            {
                var h = (sample - (g + k) * band - low) * d;
                var m = band + g * h;
                var l = low + g * m;
                (band, low) = (m + g * h, l + g * m);
                sample = layer.Band ? k * m : l;
            }
        }
    }

    static void Shape(double[] samples, Layer layer, double[] times, double end)
    {
        var from = LoudnessAt(0);
        for (var b = 0; b < times.Length; b++)
        {
            var to = b + 1 < times.Length ? LoudnessAt(b + 1) : 0;
            var step = (to - from) / Block;
            for (var i = 0; i < Block; i++)
                samples[b * Block + i] *= from + step * i;
            from = to;
        }

        double LoudnessAt(int block)
        {
            var t = times[block];
            return Exact.Line(layer.Env, t) * Math.Min(1, Math.Max(0, (end - t) / layer.Rel))
                * (1 - layer.Trem[1] * (0.5 + 0.5 * Exact.Sine(layer.Trem[0] * t)));
        }
    }
}
