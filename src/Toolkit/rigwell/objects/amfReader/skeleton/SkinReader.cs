/*
 * Fills a SkinData with its name and slots; readList passes the number of slots to
 * initSkinDataList before addSlotData receives them.
 */
using static rigwell.utils.ConstValues;

namespace rigwell.objects.amfReader.skeleton;

/// <summary>Reads skins.</summary>
public class SkinReader(AmfReader reader) : RecordReader<SkinData>(reader)
{
    protected override SkinData startRead() => new();

    public override void onKeyFound(string key)
    {
        switch (key)
        {
            case A_NAME: _data.name = readText(); break;
            case SLOT: readList(new SkinSlotReader(_reader), _data.initSkinDataList, _data.addSlotData); break;
            default: base.onKeyFound(key); break;
        }
    }
}
