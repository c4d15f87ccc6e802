/*
 * Holds a skin's slots in an array that initSkinDataList sizes and addSlotData then fills by
 * index. Fill each place before looking up or disposing, as both read the slots' members.
 */
using vantex.errors;

namespace rigwell.objects;

/// <summary>One way to dress an armature: what each slot can show.</summary>
public class SkinData
{
    public string name = "";
    protected SlotData[] _slotDataList = [];

    public virtual SlotData[] slotDataList => _slotDataList;

    /// <summary>
    /// Starts over with empty places; earlier slots are dropped without being disposed.
    /// </summary>
    public virtual void initSkinDataList(int length) => _slotDataList = new SlotData[length];

    public virtual void addSlotData(SlotData slot, int index) => _slotDataList[index] = slot ?? throw new ArgumentError();

    public virtual SlotData? getSlotData(string name) => Array.FindLast(_slotDataList, slot => slot.name == name);

    public virtual void dispose()
    {
        foreach (var slot in _slotDataList)
            slot.dispose();
        _slotDataList = [];
    }
}
