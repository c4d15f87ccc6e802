using rigwell.objects.amfReader;
using rigwell.objects.amfReader.atlas;
using rigwell.objects.amfReader.skeleton;

namespace rigwell.objects;

/// <summary>Reads skeleton and atlas files.</summary>
public static class DataParser
{
    /// <summary>None for anything that isn't a <see cref="ByteInput"/>.</summary>
    public static RigwellData? parseData(object? rawData) =>
        rawData is ByteInput input ? new SkeletonRootReader(new AmfReader(input)).readRecord() : null;

    /// <inheritdoc cref="parseData"/>
    public static TextureAtlasData? parseTextureAtlasData(object? textureAtlasData) =>
        textureAtlasData is ByteInput input ? new AtlasRootReader(new AmfReader(input)).readRecord() : null;
}
