using vantex.geom;

namespace rigwell.textures;

/// <summary>Where a picture lies in an atlas.</summary>
public class TextureData(Rectangle region, Rectangle? frame, bool rotated)
{
    public readonly Rectangle region = region;

    /// <summary>Where the picture lay before its empty edges were cut off; none if it wasn't trimmed.</summary>
    public readonly Rectangle? frame = frame;

    public readonly bool rotated = rotated;
}
