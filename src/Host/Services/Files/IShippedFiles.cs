namespace Platform;

/// <summary>The files that come with the program. Their paths have no extension, and a missing file gives null.</summary>
/// <remarks>A picture, a sound and another file may share one path.</remarks>
public interface IShippedFiles
{
    string? Text(string path);
    byte[]? Bytes(string path);
    Picture? Picture(string path);
    IClip? Sound(string path);

    /// <summary>Prepares a picture beside the frames, for the next who asks for it.</summary>
    void Expect(string path);

    /// <summary>Reads without holding up the frame. Of several files with this path it takes the picture, else the sound.</summary>
    ShippedLoad Begin(string path);
}
