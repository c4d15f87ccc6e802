using System;

namespace Platform;

/// <summary>A sound in memory, 16 bits a sample.</summary>
public sealed class Clip : IClip
{
    public float Seconds => throw new NotImplementedException();

    /// <summary>Reads a WAV file. Any other content gives null and a warning.</summary>
    public static Clip? Read(byte[] wav) => throw new NotImplementedException();

    public void Dispose() { }
}
