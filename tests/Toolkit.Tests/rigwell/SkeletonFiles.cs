using System.IO;
using System.Text.Json;
using ContentBuild.Packs;
using rigwell.factories;
using rigwell.objects;
using rigwell.objects.amfReader;

namespace Toolkit.Tests.rigwell;

/// <summary>Skeleton and atlas files, made from the same thing in JSON.</summary>
static class SkeletonFiles
{
    public static RigwellData readSkeleton(string json) => ObjectDataParserAmf.parseSkeletonDataBytes(write(json));

    public static ByteInput open(string json) => plain(write(json));

    /// <summary>The file as it lies in a library.</summary>
    public static byte[] pack(string json) => AmfWriter.Write(toValue(JsonDocument.Parse(json).RootElement));

    /// <summary>The file before it is compressed.</summary>
    public static byte[] write(string json) => ExtQuorlinFactory.decompressBytes(pack(json));

    /// <summary>Bytes that aren't compressed.</summary>
    public static ByteInput plain(params byte[] bytes) => new AmfCompressedInput(new MemoryStream(bytes));

    static object toValue(JsonElement element) => element.ValueKind switch
    {
        JsonValueKind.Object => element.EnumerateObject().ToDictionary(member => member.Name, member => toValue(member.Value)),
        JsonValueKind.Array => element.EnumerateArray().Select(toValue).ToList(),
        JsonValueKind.String => element.GetString()!,
        JsonValueKind.Number when element.TryGetInt32(out var whole) => whole,
        JsonValueKind.Number => element.GetDouble(),
        _ => throw new ArgumentException($"{element}"),
    };
}
