using System;

namespace pellatrove.location;

/// <summary>A level file that can't be read or played: which one, and why.</summary>
public class LevelFileException(string file, string reason, Exception? cause = null) : Exception($"{file}: {reason}", cause)
{
    public string file { get; } = file;
}
