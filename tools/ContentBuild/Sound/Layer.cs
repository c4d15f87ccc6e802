namespace ContentBuild.Sound;

/// <summary>One part of an instrument's sound: a few tones or noise, filtered and shaped. Lines are [time, value] points.</summary>
sealed class Layer
{
    public double Vol { get; init; } = 1;

    /// <summary>Each [ratio to the pitch, level, half-life at C5]; without any the layer is noise.</summary>
    public double[][]? Tones { get; init; }

    /// <summary>Seconds for fading out after the note's length.</summary>
    public double Rel { get; init; } = 0.05;

    public double[][] Env { get; init; } = [[0, 0], [0.002, 1]];

    /// <summary>Semitones.</summary>
    public double[][] Bend { get; init; } = [[0, 0]];

    /// <summary>Vibrato: times a second, semitones.</summary>
    public double[] Vib { get; init; } = [0, 0];

    /// <summary>Tremolo: times a second, depth.</summary>
    public double[] Trem { get; init; } = [0, 0];

    /// <summary>The filter's edge, as a ratio to the pitch.</summary>
    public double[][]? Cut { get; init; }

    /// <summary>The filter's sharpness.</summary>
    public double Q { get; init; } = 0.7;

    /// <summary>Lets only a band around the edge through, not everything below it.</summary>
    public bool Band { get; init; }
}
