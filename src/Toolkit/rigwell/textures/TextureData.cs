using vantex.geom;

namespace rigwell.textures;

/// <summary>Where a picture lies in an atlas.</summary>
/// <param name="frame">Where the picture lay before its empty edges were cut off; none if it wasn't trimmed.</param>
public record TextureData(Rectangle region, Rectangle? frame, bool rotated);
