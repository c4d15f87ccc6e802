/*
 * Reads the four colour multipliers and scales each from percent to a factor; one that the file
 * leaves out stays as the new ColorTransformLite has it.
 */
using static rigwell.utils.ConstValues;

namespace rigwell.objects.amfReader.skeleton;

/// <summary>Reads colours, which files give in percent.</summary>
public class ColorTransformReader(AmfReader reader) : RecordReader<ColorTransformLite>(reader)
{
    protected override ColorTransformLite startRead() => new();

    public override void onKeyFound(string key)
    {
        switch (key)
        {
            // 50 becomes 0.5 and 100 becomes 1. Nothing is clamped, so 150 gives 1.5.
            case A_ALPHA_MULTIPLIER: _data.alphaMultiplier = _reader.readNumber() * 0.01f; break;
            case A_RED_MULTIPLIER: _data.redMultiplier = _reader.readNumber() * 0.01f; break;
            case A_GREEN_MULTIPLIER: _data.greenMultiplier = _reader.readNumber() * 0.01f; break;
            case A_BLUE_MULTIPLIER: _data.blueMultiplier = _reader.readNumber() * 0.01f; break;
            default: base.onKeyFound(key); break;
        }
    }
}
