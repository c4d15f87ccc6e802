namespace Platform;

/// <summary>One loaded sound.</summary>
public interface IClip : IDisposable
{
    float Seconds { get; }
}
