namespace Platform;

/// <summary>What drawing needs from a graphics library. Pictures are known by number; 0 is none.</summary>
interface IDrawDevice : IDisposable
{
    bool Dxt5Works { get; }

    /// <param name="data">The bottom row first; empty for a picture that starts blank.</param>
    uint MakePicture(int width, int height, PictureFormat format, ReadOnlySpan<byte> data);

    /// <summary>Replaces a part of a picture that isn't compressed.</summary>
    void PutPixels(uint picture, PictureFormat format, int x, int y, int width, int height, ReadOnlySpan<byte> data);

    void FreePicture(uint picture);

    /// <summary>Makes or frees pictures on a thread meant for it, and waits until they can be drawn. False on the main thread, or without such a thread.</summary>
    bool DoBeside(Action work);

    /// <summary>Clears a target and draws batches into it.</summary>
    /// <param name="target">A picture in <see cref="PictureFormat.Colour"/>, or 0 for the window.</param>
    void Draw(Batcher batches, in View view, uint target);

    /// <summary>Waits until the frame before the one just presented is drawn. Drivers that draw later pile up frames otherwise.</summary>
    void AwaitEarlierFrame();

    /// <summary>Reads a target's pixels, the bottom row first.</summary>
    void ReadPixels(uint target, int width, int height, Span<Rgba8> rowsFromBottom);

    void Blur(uint picture, int width, int height, int passes);
}
