using System;
using System.Collections.Generic;
using System.Linq;

namespace ContentBuild.Sound;

/// <summary>Plays the notes of one piece into its channels.</summary>
sealed class Mixer
{
    readonly bool _loop;
    readonly double[] _left, _right, _send;

    /// <param name="length">Samples until the last step has ended.</param>
    public Mixer(int length, bool loop)
    {
        _loop = loop;
        // After a piece that ends, its last notes need four seconds to fade.
        var room = loop ? length : length + 4 * Voice.Rate;
        (_left, _right, _send) = (new double[room], new double[room], new double[room]);
    }

    public void Add(Instrument instrument, List<PlayedNote> notes, Noise noise)
    {
        var dry = new double[_left.Length];
        var known = new Dictionary<(int Layer, int Pitch, double Force, double Seconds), double[]>();
        foreach (var note in notes)
        {
            foreach (var (number, layer) in instrument.Layers.Index())
            {
                var key = (number, note.Pitch, note.Force, note.Seconds);
                if (!known.TryGetValue(key, out var samples))
                    samples = Voice.Render(layer, note.Pitch, note.Force, note.Seconds, noise);
                // Noise is drawn anew for every note.
                if (layer.Tones != null)
                    known[key] = samples;
                AddRound(dry, note.Start, samples, note.Gain * layer.Vol);
            }
        }
        AddTo(_left, dry, instrument.Vol * Math.Min(1, 1 - instrument.Pan));
        AddTo(_right, dry, instrument.Vol * Math.Min(1, 1 + instrument.Pan));
        AddTo(_send, dry, instrument.Vol * instrument.Send);
    }

    public (double[] Left, double[] Right) Finish()
    {
        var reverb = new Reverb();
        // A loop's beginning already sounds of its end.
        for (var i = _loop ? Math.Max(0, _send.Length - 3 * Voice.Rate) : _send.Length; i < _send.Length; i++)
            reverb.Next(_send[i]);
        for (var i = 0; i < _send.Length; i++)
        {
            var (left, right) = reverb.Next(_send[i]);
            _left[i] += left;
            _right[i] += right;
        }
        return (_left, _right);
    }

    /// <summary>What runs past the end comes in again at the beginning.</summary>
    static void AddRound(double[] to, long start, double[] samples, double gain)
    {
        for (var done = 0; done < samples.Length;)
        {
            var at = (int)((start + done) % to.Length);
            var part = samples.AsSpan(done, Math.Min(samples.Length - done, to.Length - at));
            AddTo(to.AsSpan(at), part, gain);
            done += part.Length;
        }
    }

    static void AddTo(Span<double> to, ReadOnlySpan<double> samples, double gain)
    {
        for (var i = 0; i < samples.Length; i++)
            to[i] += gain * samples[i];
    }
}
