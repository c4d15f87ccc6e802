namespace Platform;

/// <summary>Takes everything and draws nothing, for runs without a window.</summary>
sealed class NullDevice : IDrawDevice
{
    public bool Dxt5Works => false;

    public uint MakePicture(int width, int height, PictureFormat format, ReadOnlySpan<byte> data) => 0;

    public void PutPixels(uint picture, PictureFormat format, int x, int y, int width, int height, ReadOnlySpan<byte> data) { }

    public void FreePicture(uint picture) { }

    public bool DoBeside(Action work) => false;

    public void Draw(Batcher batches, in View view, uint target) { }

    public void AwaitEarlierFrame() { }

    public void ReadPixels(uint target, int width, int height, Span<Rgba8> rowsFromBottom) => rowsFromBottom.Fill(Rgba8.Black);

    public void Blur(uint picture, int width, int height, int passes) { }

    public void Dispose() { }
}
