namespace ContentBuild.Sound;

/// <summary>What plays notes: layers that sound together.</summary>
sealed class Instrument
{
    public required Layer[] Layers { get; init; }
    public double Vol { get; init; } = 1;

    /// <summary>-1 left, 1 right.</summary>
    public double Pan { get; init; }

    /// <summary>Share that goes to the reverb.</summary>
    public double Send { get; init; } = 0.2;

    /// <summary>Seconds between the notes of a chord.</summary>
    public double Strum { get; init; }

    /// <summary>Share of its length for which a note is held.</summary>
    public double Gate { get; init; } = 1;
}
