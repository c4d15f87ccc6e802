/*
 * Fills a SlotData with the slot's name, parent, depth order and blend mode, and reads its
 * displays through a DisplayReader; keys it doesn't know go to the base class.
 */
using static rigwell.utils.ConstValues;

namespace rigwell.objects.amfReader.skeleton;

/// <summary>Reads the slots of a skin.</summary>
public class SkinSlotReader(AmfReader reader) : RecordReader<SlotData>(reader)
{
    protected override SlotData startRead() => new();

    public override void onKeyFound(string key)
    {
        switch (key)
        {
            case A_NAME: _data.name = readText(); break;
            case A_PARENT: _data.parent = readText(); break;
            case A_Z_ORDER: _data.zOrder = _reader.readIntNumber(); break;
            case A_BLENDMODE: _data.blendMode = readTextOrNull(); break;
            case DISPLAY: readDisplays(); break;
            default: base.onKeyFound(key); break;
        }
    }

    /// <summary>
    /// The lambda drops the index that readList supplies, because addDisplayData takes the display
    /// alone.
    /// </summary>
    void readDisplays() => readList(new DisplayReader(_reader), _data.initArray, (display, _) => _data.addDisplayData(display));
}
