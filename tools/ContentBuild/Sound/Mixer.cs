using System.Buffers;
using System.Runtime.InteropServices;
using System.Runtime.Intrinsics;

namespace ContentBuild.Sound;

/// <summary>Plays the notes of one piece into its channels.</summary>
/// <remarks>Its memory is used again for the next piece: fresh memory costs more time than all that is computed in it.</remarks>
sealed class Mixer : IDisposable
{
    readonly bool _loop;
    readonly int _length;
    readonly double[] _left, _right, _send;

    /// <summary>The instrument that is playing.</summary>
    readonly double[] _dry;

    readonly Voice _voice = new();

    /// <param name="length">Samples until the last step has ended.</param>
    public Mixer(int length, bool loop)
    {
        _loop = loop;
        // After a piece that ends, its last notes need four seconds to fade.
        _length = loop ? length : length + 4 * Voice.Rate;
        (_left, _right, _send, _dry) = (Rent(), Rent(), Rent(), Rent());
    }

    public Span<double> Left => _left.AsSpan(0, _length);
    public Span<double> Right => _right.AsSpan(0, _length);

    public void Dispose()
    {
        foreach (var samples in (double[][])[_left, _right, _send, _dry])
            ArrayPool<double>.Shared.Return(samples);
    }

    public void Add(Instrument instrument, List<PlayedNote> notes, Noise noise)
    {
        foreach (var layer in instrument.Layers.Where(static l => l.Tones != null))
        {
            // The same note often returns: it is computed once.
            foreach (var same in notes.GroupBy(static n => (n.Pitch, n.Force, n.Seconds)))
            {
                var samples = _voice.Render(layer, same.Key.Pitch, same.Key.Force, same.Key.Seconds, noise);
                foreach (var note in same)
                    AddRound(note.Start, samples, note.Gain * layer.Vol);
            }
        }
        foreach (var note in notes)
        {
            // Noise is drawn anew for every note.
            foreach (var layer in instrument.Layers.Where(static l => l.Tones == null))
                AddRound(note.Start, _voice.Render(layer, note.Pitch, note.Force, note.Seconds, noise), note.Gain * layer.Vol);
        }
        Spread(instrument);
    }

    /// <summary>After the last instrument: adds the room's echo.</summary>
    public void Finish()
    {
        var reverb = new Reverb();
        // A loop's beginning already sounds of its end.
        for (var i = _loop ? Math.Max(0, _length - 3 * Voice.Rate) : _length; i < _length; i++)
            reverb.Next(_send[i]);
        for (var i = 0; i < _length; i++)
        {
            var (left, right) = reverb.Next(_send[i]);
            _left[i] += left;
            _right[i] += right;
        }
    }

    /// <summary>Both channels as one, in the place of the left one.</summary>
    public Span<double> Joined()
    {
        AddTo(Left, Right, 1);
        return Left;
    }

    double[] Rent()
    {
        var samples = ArrayPool<double>.Shared.Rent(_length);
        samples.AsSpan(0, _length).Clear();
        return samples;
    }

    /// <summary>Brings an instrument to its place in the room, in pieces that the processor has at hand.</summary>
    void Spread(Instrument instrument)
    {
        const int Piece = 1024;
        for (var at = 0; at < _length; at += Piece)
        {
            var dry = _dry.AsSpan(at, Math.Min(Piece, _length - at));
            if (!dry.ContainsAnyExcept(0))
                continue;
            AddTo(_left.AsSpan(at), dry, instrument.Vol * Math.Min(1, 1 - instrument.Pan));
            AddTo(_right.AsSpan(at), dry, instrument.Vol * Math.Min(1, 1 + instrument.Pan));
            AddTo(_send.AsSpan(at), dry, instrument.Vol * instrument.Send);
            dry.Clear();
        }
    }

    /// <summary>What runs past the end comes in again at the beginning.</summary>
    void AddRound(long start, ReadOnlySpan<double> samples, double gain)
    {
        var to = _dry.AsSpan(0, _length);
        for (var done = 0; done < samples.Length;)
        {
            var at = (int)((start + done) % to.Length);
            var part = samples.Slice(done, Math.Min(samples.Length - done, to.Length - at));
            AddTo(to[at..], part, gain);
            done += part.Length;
        }
    }

    static void AddTo(Span<double> to, ReadOnlySpan<double> samples, double gain)
    {
        var eights = MemoryMarshal.Cast<double, Vector512<double>>(samples);
        var sums = MemoryMarshal.Cast<double, Vector512<double>>(to);
        for (var i = 0; i < eights.Length; i++)
            sums[i] += eights[i] * gain;
        for (var i = eights.Length * Vector512<double>.Count; i < samples.Length; i++)
            to[i] += gain * samples[i];
    }
}
