namespace ContentBuild.Sound;

/// <summary>Turns a piece into samples.</summary>
sealed class PieceRenderer(Piece piece, IReadOnlyDictionary<string, Instrument> instruments)
{
    readonly Noise _noise = new();

    // In order of appearance, which the noise follows.
    readonly List<(string Name, List<PlayedNote> Notes)> _played = [];

    readonly double _second = 60 / (piece.Speed ?? 1200);
    readonly double[] _accent = piece.Accent ?? [1];

    /// <exception cref="FormatException">Its message says what is wrong with the piece.</exception>
    public Rendered Render(string id)
    {
        var steps = PlayParts();
        var loop = piece.Loop ?? false;
        using var mixer = new Mixer((int)Math.Floor(steps * _second * Voice.Rate + 0.5), loop);
        foreach (var (name, notes) in _played)
            mixer.Add(instruments[name], notes, _noise);
        mixer.Finish();
        return piece.Parts != null
            ? new Rendered(id, 2, ToSamples(mixer.Left, mixer.Right, loop))
            : new Rendered(id, 1, ToSamples(mixer.Joined(), default, loop));
    }

    /// <summary>Gives the length in steps.</summary>
    double PlayParts()
    {
        var parts = piece.Parts ?? new() { [""] = piece.Play ?? throw new FormatException("has nothing to play") };
        var start = 0.0;
        foreach (var name in piece.Order ?? [.. parts.Keys])
        {
            if (!parts.TryGetValue(name, out var lines))
                throw new FormatException($"has no part {name}");
            var part = lines.Select(ScoreLine.Parse).ToList();
            var length = part.Max(static l => l.Length);
            foreach (var line in part)
                Play(line, start, length);
            start += length;
        }
        return start;
    }

    void Play(ScoreLine line, double start, double length)
    {
        if (!instruments.TryGetValue(line.Instrument, out var instrument))
            throw new FormatException($"there is no instrument {line.Instrument}");
        var played = _played.Find(p => p.Name == line.Instrument).Notes;
        if (played == null)
            _played.Add((line.Instrument, played = []));
        for (var shift = 0.0; shift < length; shift = line.Repeats ? shift + line.Length : length)
        {
            foreach (var note in line.Notes)
            {
                if (note.At + shift >= length)
                    break;
                foreach (var (number, pitch) in note.Pitches.Index())
                    played.Add(Time(line, instrument, note.At + shift + start, note.Steps, note.Force, number, pitch));
            }
        }
    }

    PlayedNote Time(ScoreLine line, Instrument instrument, double at, double steps, double force, int number, int pitch)
    {
        var late = (piece.Swing ?? 0) * Math.Min(at % 2, 2 - at % 2);
        var slack = (piece.Loose ?? 0) * (_noise.Next() + 1);
        var seconds = (at + late) * _second + number * instrument.Strum + slack;
        var gain = line.Volume * force * _accent[(int)Math.Floor(at) % _accent.Length] * (1 - 15 * slack);
        return new((long)Math.Floor(seconds * Voice.Rate + 0.5), pitch, force, steps * _second * instrument.Gate, gain);
    }

    /// <param name="right">None for a piece with one channel.</param>
    short[] ToSamples(ReadOnlySpan<double> left, ReadOnlySpan<double> right, bool loop)
    {
        var largest = Math.Max(Largest(left), Largest(right));
        if (largest == 0 || piece.Peak is not (> 0 and <= 1))
            throw new FormatException("is silent, or its peak is not above 0 and at most 1");
        var scale = piece.Peak.Value / largest;
        var keep = left.Length;
        while (!loop && Math.Abs(left[keep - 1]) * scale < 0.002 && (right.IsEmpty || Math.Abs(right[keep - 1]) * scale < 0.002))
            keep--;

        var samples = new short[right.IsEmpty ? keep : keep * 2];
        for (int i = 0, at = 0; i < keep; i++)
        {
            var fade = loop ? 1 : Math.Min(1, (keep - i) / 2048.0);
            samples[at++] = (short)Math.Floor(left[i] * fade * scale * 32767 + 0.5);
            if (!right.IsEmpty)
                samples[at++] = (short)Math.Floor(right[i] * fade * scale * 32767 + 0.5);
        }
        return samples;
    }

    static double Largest(ReadOnlySpan<double> samples)
    {
        var largest = 0.0;
        foreach (var sample in samples)
            largest = Math.Max(largest, Math.Abs(sample));
        return largest;
    }
}
