using System.Text;

namespace Platform;

/// <summary>A call whose course is set from outside. It is done from the start unless told otherwise.</summary>
public sealed class MemoryWebCall : IWebCall
{
    public bool Done { get; set; } = true;
    public float Progress { get; set; } = 1;
    public string? Error { get; set; }
    public byte[] Bytes { get; set; } = [];
    public string Text { get => Encoding.UTF8.GetString(Bytes); set => Bytes = Encoding.UTF8.GetBytes(value); }
    public Dictionary<string, string> Headers { get; } = new(StringComparer.OrdinalIgnoreCase);
    public bool Disposed { get; private set; }
    IReadOnlyDictionary<string, string> IWebCall.Headers => Headers;

    public void Dispose() => Disposed = true;
}
