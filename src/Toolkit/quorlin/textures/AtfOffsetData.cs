namespace quorlin.textures;

/// <summary>Where a block lies in the bytes of its container.</summary>
public readonly record struct AtfOffsetData(int offset, int length);
