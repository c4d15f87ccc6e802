/*
 * Reads one picture's entry into a name and a region. Numbers collect in two rectangles and a flag
 * while members arrive, and readRecord makes the TextureData from them at the end. One reader
 * serves the whole list, so startRead resets these fields for each picture.
 */
using rigwell.textures;
using vantex.geom;
using static rigwell.utils.ConstValues;

namespace rigwell.objects.amfReader.atlas;

/// <summary>Reads where a picture lies in an atlas.</summary>
public class AtlasSubTextureReader(AmfReader reader) : RecordReader<(string name, TextureData region)>(reader)
{
    Rectangle _region, _frame;
    bool _rotated;

    protected override (string name, TextureData region) startRead()
    {
        (_region, _frame) = (new Rectangle(0, 0, 0, 0), new Rectangle(0, 0, 0, 0));
        // Without the reset, a picture that doesn't mention rotation would take over its
        // predecessor's.
        _rotated = false;
        return ("", null!);
    }

    public override (string name, TextureData region) readRecord()
    {
        // The members may come in any order, so the region can be built only once all have been
        // read.
        var name = base.readRecord().name;
        return (name, new TextureData(_region, _frame.isEmpty() ? null : _frame, _rotated));
    }

    public override void onKeyFound(string key)
    {
        switch (key)
        {
            case A_NAME: _data.name = readText(); break;
            case A_X: _region.x = _reader.readNumber(); break;
            case A_Y: _region.y = _reader.readNumber(); break;
            case A_WIDTH: _region.width = _reader.readNumber(); break;
            case A_HEIGHT: _region.height = _reader.readNumber(); break;
            case A_FRAME_X: _frame.x = _reader.readNumber(); break;
            case A_FRAME_Y: _frame.y = _reader.readNumber(); break;
            case A_FRAME_WIDTH: _frame.width = _reader.readNumber(); break;
            case A_FRAME_HEIGHT: _frame.height = _reader.readNumber(); break;
            // Wants a text: a real AMF boolean makes readTextOrNull throw.
            case A_ROTATED: _rotated = readTextOrNull() == "true"; break;
            default: base.onKeyFound(key); break;
        }
    }
}
