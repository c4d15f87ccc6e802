using rigwell.objects.amfReader;

namespace rigwell.objects;

/// <summary>Reads skeleton and atlas files.</summary>
public static class DataParser
{
    /// <summary>None for anything that isn't a <see cref="ByteInput"/>.</summary>
    public static RigwellData? parseData(object? rawData) =>
        rawData is ByteInput input ? ObjectDataParserAmf.parseSkeletonDataInput(input) : null;

    /// <inheritdoc cref="parseData"/>
    public static TextureAtlasData? parseTextureAtlasData(object? textureAtlasData) =>
        textureAtlasData is ByteInput input ? ObjectDataParserAmf.parseTextureAtlasDataFromInput(input) : null;
}
