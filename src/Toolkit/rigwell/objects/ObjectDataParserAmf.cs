/*
 * Turns AMF3 input into a skeleton or an atlas by giving an AmfReader to the matching root reader,
 * which reads one record. The methods that take bytes only wrap them first.
 */
using System.IO;
using rigwell.objects.amfReader;
using rigwell.objects.amfReader.atlas;
using rigwell.objects.amfReader.skeleton;

namespace rigwell.objects;

/// <summary>Reads skeletons and atlases from AMF3.</summary>
public static class ObjectDataParserAmf
{
    public static RigwellData parseSkeletonDataInput(ByteInput input) => new SkeletonRootReader(new AmfReader(input)).readRecord();

    /// <param name="bytes">Not compressed.</param>
    public static RigwellData parseSkeletonDataBytes(byte[] bytes) => parseSkeletonDataInput(open(bytes));

    public static TextureAtlasData parseTextureAtlasDataFromInput(ByteInput input) =>
        new AtlasRootReader(new AmfReader(input)).readRecord();

    /// <inheritdoc cref="parseSkeletonDataBytes"/>
    public static TextureAtlasData parseTextureAtlasDataFromBytes(byte[] bytes) => parseTextureAtlasDataFromInput(open(bytes));

    /// <summary>
    /// No inflater sits in between, so the bytes are read as they stand, still under the input's
    /// size limit.
    /// </summary>
    static AmfCompressedInput open(byte[] bytes) => new(new MemoryStream(bytes));
}
