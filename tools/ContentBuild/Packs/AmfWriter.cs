using System.Buffers.Binary;
using System.IO;
using System.IO.Compression;
using System.Text;

namespace ContentBuild.Packs;

/// <summary>Writes skeletons and their atlases in the game's binary form: AMF3 without references, compressed.</summary>
/// <remarks>The reader insists on the whole-number marker for some members, so an int stays an int.</remarks>
static class AmfWriter
{
    const byte Integer = 4, Double = 5, Text = 6, Array = 9, Object = 10;
    const byte DynamicObject = 0x0B, End = 1;

    public static byte[] Write(object value)
    {
        var file = new MemoryStream();
        using (var zlib = new ZLibStream(file, CompressionLevel.Optimal))
            Write(zlib, value);
        return file.ToArray();
    }

    static void Write(Stream output, object value)
    {
        switch (value)
        {
            case int whole when whole is >= -1 << 28 and < 1 << 28:
                output.WriteByte(Integer);
                WriteCount(output, whole & 0x1FFFFFFF);
                break;
            case float or double or int:
                output.WriteByte(Double);
                Span<byte> bytes = stackalloc byte[8];
                BinaryPrimitives.WriteDoubleBigEndian(bytes, Convert.ToDouble(value));
                output.Write(bytes);
                break;
            case string text:
                output.WriteByte(Text);
                WriteText(output, text);
                break;
            case IReadOnlyDictionary<string, object> members:
                output.Write([Object, DynamicObject, End]);
                foreach (var (name, member) in members)
                {
                    WriteText(output, name);
                    Write(output, member);
                }
                output.WriteByte(End);
                break;
            case IReadOnlyCollection<object> items:
                output.WriteByte(Array);
                WriteCount(output, items.Count * 2 + 1);
                output.WriteByte(End);
                foreach (var item in items)
                    Write(output, item);
                break;
            default:
                throw new ArgumentException($"There is no form for {value.GetType()}.");
        }
    }

    static void WriteText(Stream output, string text)
    {
        var bytes = Encoding.UTF8.GetBytes(text);
        WriteCount(output, bytes.Length * 2 + 1);
        output.Write(bytes);
    }

    /// <summary>Seven bits a byte, the highest first; a fourth byte holds eight.</summary>
    static void WriteCount(Stream output, int count)
    {
        if (count >= 1 << 21)
        {
            output.Write([(byte)(count >> 22 | 0x80), (byte)(count >> 15 | 0x80), (byte)(count >> 8 | 0x80), (byte)count]);
            return;
        }
        if (count >= 1 << 14)
            output.WriteByte((byte)(count >> 14 | 0x80));
        if (count >= 1 << 7)
            output.WriteByte((byte)(count >> 7 | 0x80));
        output.WriteByte((byte)(count & 0x7F));
    }
}
