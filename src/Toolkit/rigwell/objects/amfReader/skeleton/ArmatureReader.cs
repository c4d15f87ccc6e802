/*
 * Reads an armature with its bones, skins and animations, then sorts the bones and transforms the
 * data. The armature's own slot list isn't read from a key but gathered from the slots of its
 * skins.
 */
using rigwell.utils;
using static rigwell.utils.ConstValues;

namespace rigwell.objects.amfReader.skeleton;

/// <summary>Reads armatures.</summary>
public class ArmatureReader(AmfReader reader) : RecordReader<ArmatureData>(reader)
{
    protected override ArmatureData startRead() => new();

    public override ArmatureData readRecord()
    {
        // Sorting and transforming wait until the whole record is read, since bones and animations
        // may come in any order.
        var armature = base.readRecord();
        armature.sortBoneDataList();
        DBDataUtil.transformArmatureData(armature);
        return armature;
    }

    public override void onKeyFound(string key)
    {
        switch (key)
        {
            case A_NAME: _data.name = readText(); break;
            case BONE: readList(new BoneReader(_reader), _data.initBoneDataList, _data.addBoneData); break;
            case SKIN: readSkins(); break;
            case ANIMATION: readList(new AnimationReader(_reader), _data.initAnimationDataList, _data.addAnimationData); break;
            default: base.onKeyFound(key); break;
        }
    }

    void readSkins()
    {
        readList(new SkinReader(_reader), _data.initSkinDataList, _data.addSkinData);
        // The first slot of each name wins. Skins with head, arm and head, hat give head, arm,
        // hat: three slots, with head's settings from the first skin.
        var slots = _data.skinDataList.SelectMany(skin => skin.slotDataList).DistinctBy(slot => slot.name).ToList();
        _data.initSlotDataList(slots.Count);
        // Adds new slots without displays, so those stay with the skins.
        for (var i = 0; i < slots.Count; i++)
            _data.addSlotData(undressed(slots[i]), i);
    }

    /// <summary>The slot as the armature has it, whatever skin it wears.</summary>
    static SlotData undressed(SlotData slot) =>
        new() { name = slot.name, parent = slot.parent, zOrder = slot.zOrder, blendMode = slot.blendMode };
}
