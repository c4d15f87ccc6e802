/*
 * Fills one DisplayData per record: the name and type come straight from the text, while the
 * transform is handed to a shared TransformReader that writes into the display's own transform and
 * pivot.
 */
using static rigwell.utils.ConstValues;

namespace rigwell.objects.amfReader.skeleton;

/// <summary>Reads what a slot can show.</summary>
public class DisplayReader(AmfReader reader) : RecordReader<DisplayData>(reader)
{
    readonly TransformReader _transforms = new(reader);

    protected override DisplayData startRead() => new();

    public override void onKeyFound(string key)
    {
        switch (key)
        {
            case A_NAME: _data.name = readText(); break;
            case A_TYPE: _data.type = readTextOrNull(); break;
            case TRANSFORM: _transforms.readInto(_data.transform, _data.pivot); break;
            default: base.onKeyFound(key); break;
        }
    }
}
