using System.IO;
using System.Runtime.InteropServices;
using System.Text;

namespace rigwell.objects.amfReader;

/// <summary>Reads AMF3 without keeping it: what is in objects and arrays goes to a processor, piece by piece.</summary>
/// <remarks>Nothing is believed before it has been read: neither counts nor lengths reserve memory.</remarks>
public class AmfReader
{
    const int MAX_DEPTH = 64;

    readonly ByteInput _input;
    readonly BaseAmfReader _skipper;
    readonly CRefTable _rt = new();
    readonly List<byte> _bytes = [];
    int _depth;

    public AmfReader(ByteInput input)
    {
        _input = input;
        _input.bigEndian = true;
        _skipper = new BaseAmfReader(this);
    }

    /// <summary>The next value if it is a simple one; none for objects and arrays, which are passed over.</summary>
    public object? read() => read(_skipper);

    /// <summary>The next value if it is a simple one; none for objects and arrays, whose content the processor reads.</summary>
    public object? read(IAmfReaderProcessor processor)
    {
        switch (_input.readByte())
        {
            case 0x00 or 0x01: return null;
            case 0x02: return false;
            case 0x03: return true;
            case 0x04: return readInt();
            case 0x05: return _input.readDouble();
            case 0x06 or 0x0B: return readString();
            case 0x07: throw new InvalidDataException("XMLDocument unsupported");
            case 0x08: return readDate();
            case 0x09: return readNested(readArray, processor);
            case 0x0A: return readNested(readObject, processor);
            case 0x0C: return readBytes(readSize()).ToArray();
            case 0x11: return readNested(readMap, processor);
            case var marker: throw new InvalidDataException($"Unknown AMF {marker}");
        }
    }

    public float readNumber() => _input.readByte() switch
    {
        0x04 => readInt(),
        0x05 => (float)_input.readDouble(),
        var marker => throw new InvalidDataException($"Unknown number AMF {marker}"),
    };

    public int readIntNumber() => _input.readByte() switch
    {
        0x04 => readInt(),
        var marker => throw new InvalidDataException($"Unknown int AMF {marker}"),
    };

    /// <summary>Seven bits a byte, the highest first, while bytes have their top bit set; a fourth byte gives eight.</summary>
    int readU29()
    {
        var value = 0;
        for (var i = 0; i < 3; i++)
        {
            var next = _input.readByte();
            value = value << 7 | next & 0x7F;
            if (next < 0x80)
                return value;
        }
        return value << 8 | _input.readByte();
    }

    int readInt() => readU29() << 3 >> 3;

    /// <summary>The size of something that is written here, not elsewhere.</summary>
    int readSize()
    {
        var header = readU29();
        return (header & 1) == 1 ? header >> 1 : throw new InvalidDataException("AMF references are read for texts only");
    }

    string readString()
    {
        var header = readU29();
        if ((header & 1) == 0)
            return find(_rt.str, header >> 1);
        if (header == 1)
            return "";
        var text = Encoding.UTF8.GetString(readBytes(header >> 1)).Replace("\u0001", "");
        _rt.str.Add(text);
        return text;
    }

    object readDate()
    {
        readSize();
        return _input.readDouble();
    }

    Span<byte> readBytes(int length)
    {
        _bytes.Clear();
        for (var i = 0; i < length; i++)
            _bytes.Add((byte)_input.readByte());
        return CollectionsMarshal.AsSpan(_bytes);
    }

    object? readNested(Action<IAmfReaderProcessor> body, IAmfReaderProcessor processor)
    {
        if (++_depth > MAX_DEPTH)
            throw new InvalidDataException($"AMF nested deeper than {MAX_DEPTH}");
        body(processor);
        _depth--;
        return null;
    }

    void readObject(IAmfReaderProcessor processor)
    {
        var traits = readTraits();
        foreach (var key in traits.keys)
            processor.onKeyFound(key);
        if (traits.dyn)
            readMembers(processor);
    }

    CObjTraits readTraits()
    {
        var header = readSize();
        if ((header & 1) == 0)
            return find(_rt.ot, header >> 1);

        // The bit between would announce a class's own format, which skeletons don't use.
        var (dynamic, count) = ((header & 4) != 0, header >> 3);
        readString();
        List<string> keys = [];
        for (var i = 0; i < count; i++)
            keys.Add(readString());
        var traits = new CObjTraits(keys, dynamic);
        _rt.ot.Add(traits);
        return traits;
    }

    void readMembers(IAmfReaderProcessor processor)
    {
        while (readString() is not "" and var key)
            processor.onKeyFound(key);
    }

    void readArray(IAmfReaderProcessor processor)
    {
        var length = readSize();
        readMembers(_skipper);
        processor.onArrayFound(length);
    }

    void readMap(IAmfReaderProcessor processor)
    {
        var length = readSize();
        _input.readByte();
        for (var i = 0; i < length; i++)
        {
            read();
            read();
        }
    }

    static T find<T>(List<T> known, int index) =>
        index < known.Count ? known[index] : throw new InvalidDataException($"AMF reference {index} leads nowhere");
}
