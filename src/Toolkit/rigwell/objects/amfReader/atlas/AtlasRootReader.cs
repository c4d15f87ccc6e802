/*
 * Builds an atlas from the root object: the name is stored directly, the pictures are read as a
 * list of name and region pairs and then filed by name.
 */
using static rigwell.utils.ConstValues;

namespace rigwell.objects.amfReader.atlas;

/// <summary>Reads a whole atlas file.</summary>
public class AtlasRootReader(AmfReader reader) : RecordReader<TextureAtlasData>(reader)
{
    protected override TextureAtlasData startRead() => new();

    public override void onKeyFound(string key)
    {
        switch (key)
        {
            case A_NAME: _data.name = readText(); break;
            case SUB_TEXTURE: readRegions(); break;
            default: base.onKeyFound(key); break;
        }
    }

    void readRegions()
    {
        // Of two pictures with one name, the later stays.
        foreach (var (name, region) in readList(new AtlasSubTextureReader(_reader)))
            _data.regions[name] = region;
    }
}
