namespace Platform;

/// <summary>What one painter adds to a batch.</summary>
struct Stroke
{
    public Box Place;
    public int FirstIndex, IndexCount;

    /// <summary>The batch, and the stroke that was added to it before this one, or -1.</summary>
    public int Batch, Previous;
}
