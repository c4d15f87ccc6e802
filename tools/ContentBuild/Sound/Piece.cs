namespace ContentBuild.Sound;

/// <summary>One sound or one tune as it is written down.</summary>
sealed class Piece
{
    /// <summary>Another piece that gives what is missing here.</summary>
    public string? Like { get; init; }

    /// <summary>Lines that sound together, for a piece with one channel.</summary>
    public string[]? Play { get; init; }

    /// <summary>Such lines under names, for a piece with two channels.</summary>
    public Dictionary<string, string[]>? Parts { get; init; }

    /// <summary>The parts in the order they are played; without it, as they are written.</summary>
    public string[]? Order { get; init; }

    /// <summary>The largest sample.</summary>
    public double? Peak { get; init; }

    /// <summary>Steps a minute.</summary>
    public double? Speed { get; init; }

    /// <summary>The end runs into the beginning.</summary>
    public bool? Loop { get; init; }

    /// <summary>Delay of every second step, in steps.</summary>
    public double? Swing { get; init; }

    /// <summary>Half the seconds by which a note may come late.</summary>
    public double? Loose { get; init; }

    public double[]? Accent { get; init; }

    public Piece Over(Piece other) => new()
    {
        Play = Play ?? other.Play,
        Parts = Parts ?? other.Parts,
        Order = Order ?? other.Order,
        Peak = Peak ?? other.Peak,
        Speed = Speed ?? other.Speed,
        Loop = Loop ?? other.Loop,
        Swing = Swing ?? other.Swing,
        Loose = Loose ?? other.Loose,
        Accent = Accent ?? other.Accent,
    };
}
