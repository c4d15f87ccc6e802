/*
 * Reads a bone's name, parent, length and inheritance flags, and lets a TransformReader fill the
 * transform that the new BoneData already has.
 */
using static rigwell.utils.ConstValues;

namespace rigwell.objects.amfReader.skeleton;

/// <summary>Reads bones.</summary>
public class BoneReader(AmfReader reader) : RecordReader<BoneData>(reader)
{
    /// <summary>
    /// One for all bones that this reader reads; the target is handed over with each call.
    /// </summary>
    readonly TransformReader _transforms = new(reader);

    /// <summary>
    /// NaN tells a bone without a given length from one of length 0.
    /// </summary>
    protected override BoneData startRead() => new() { inheritScale = true, length = float.NaN };

    public override void onKeyFound(string key)
    {
        switch (key)
        {
            case A_NAME: _data.name = readText(); break;
            case A_PARENT: _data.parent = readText(); break;
            case A_LENGTH: _data.length = _reader.readNumber(); break;
            case A_INHERIT_ROTATION: _data.inheritRotation = readFlag(); break;
            case A_INHERIT_SCALE: _data.inheritScale = readFlag(); break;
            case TRANSFORM: _transforms.readInto(_data.transform); break;
            default: base.onKeyFound(key); break;
        }
    }
}
