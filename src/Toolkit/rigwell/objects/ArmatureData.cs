using System.IO;
using rigwell.utils;
using vantex.errors;

namespace rigwell.objects;

/// <summary>Everything that is known of an armature before one is built: bones, slots, skins and animations.</summary>
public class ArmatureData
{
    public string name = "";

    protected BoneData[] _boneDataList = [];
    protected SkinData[] _skinDataList = [];
    protected SlotData[] _slotDataList = [];
    protected AnimationData[] _animationDataList = [];
    protected readonly Dictionary<string, AnimationData> _animationDataObj = [];

    // None is a name too: that of the first skin.
    protected string? _currentSkin = "SkinNameThatReallyNotPresent";

    protected readonly Dictionary<string, Dictionary<string, List<bool>>> _slotsForAnimation = [];
    protected readonly Dictionary<string, PartialAnimationData> _cachedDataForPartialAnimations = [];

    /// <summary>Parents before their children.</summary>
    public virtual BoneData[] boneDataList => _boneDataList;

    public virtual SkinData[] skinDataList => _skinDataList;

    /// <summary>The slots of all skins, each with the displays of the skin that is worn.</summary>
    public virtual SlotData[] slotDataList => _slotDataList;

    public virtual AnimationData[] animationDataList => _animationDataList;
    public virtual Dictionary<string, AnimationData> animationDataObj => _animationDataObj;

    public virtual void initBoneDataList(int length) => _boneDataList = new BoneData[length];
    public virtual void initSkinDataList(int length) => _skinDataList = new SkinData[length];
    public virtual void initSlotDataList(int length) => _slotDataList = new SlotData[length];
    public virtual void initAnimationDataList(int length) => _animationDataList = new AnimationData[length];

    public virtual void addBoneData(BoneData bone, int index) => _boneDataList[index] = bone ?? throw new ArgumentError();
    public virtual void addSkinData(SkinData skin, int index) => _skinDataList[index] = skin ?? throw new ArgumentError();
    public virtual void addSlotData(SlotData slot, int index) => _slotDataList[index] = slot ?? throw new ArgumentError();

    /// <summary>The animation must be complete: which displays it uses is noted now.</summary>
    public virtual void addAnimationData(AnimationData animation, int index)
    {
        _animationDataList[index] = animation ?? throw new ArgumentError();
        _animationDataObj[animation.name] = animation;
        var slots = _slotsForAnimation[animation.name] = [];
        foreach (var timeline in animation.slotTimelineList)
            slots[timeline.name] = timeline.usedIndexes;
    }

    public virtual BoneData? getBoneData(string? name) =>
        name == null ? null : Array.FindLast(_boneDataList, bone => bone.name == name);

    /// <param name="name">None for the first slot.</param>
    public virtual SlotData? getSlotData(string? name) =>
        name == null ? _slotDataList.FirstOrDefault() : Array.FindLast(_slotDataList, slot => slot.name == name);

    /// <param name="name">None for the first skin.</param>
    public virtual SkinData? getSkinData(string? name) =>
        name == null ? _skinDataList.FirstOrDefault() : Array.FindLast(_skinDataList, skin => skin.name == name);

    public virtual AnimationData? getAnimationData(string name) => _animationDataObj.GetValueOrDefault(name);

    /// <summary>Gives the slots the displays of a skin. An unknown one leaves them with nothing to show.</summary>
    /// <param name="skinName">None for the first skin.</param>
    public virtual void setSkinData(string? skinName)
    {
        if (skinName == _currentSkin)
            return;
        _currentSkin = skinName;
        foreach (var slot in _slotDataList)
            slot.dispose();
        if (Array.Find(_skinDataList, skin => skinName == null || skin.name == skinName) is not { } worn)
            return;
        foreach (var dressed in worn.slotDataList)
        {
            if (getSlotData(dressed.name) is { } slot)
                dress(slot, dressed);
        }
    }

    /// <summary>Puts parents before their children. Otherwise the bones keep their order.</summary>
    public virtual void sortBoneDataList() => _boneDataList = [.. _boneDataList.OrderBy(depthOf)];

    /// <summary>What an armature needs that plays only these animations.</summary>
    public virtual PartialAnimationData getPartialData(IReadOnlyList<string> animations)
    {
        var key = string.Join('\n', animations);
        if (_cachedDataForPartialAnimations.TryGetValue(key, out var known))
            return known;

        var needed = new PartialAnimationData();
        foreach (var animation in animations)
        {
            if (!_slotsForAnimation.TryGetValue(animation, out var slots))
                throw new Error($"No animation {animation}");
            foreach (var (slot, used) in slots)
                needed.add(slot, used);
        }
        addParents(needed);
        return _cachedDataForPartialAnimations[key] = needed;
    }

    /// <summary>How many displays all animations use. One that two of them use counts twice.</summary>
    public virtual int getTotalObjectCount() =>
        _slotsForAnimation.Values.SelectMany(slots => slots.Values).Sum(PartialAnimationData.count);

    public virtual void dispose()
    {
        foreach (var skin in _skinDataList)
            skin.dispose();
        foreach (var slot in _slotDataList)
            slot.dispose();
        foreach (var animation in _animationDataList)
            animation.dispose();
        _animationDataObj.Clear();
        (_boneDataList, _skinDataList, _slotDataList, _animationDataList) = ([], [], [], []);
    }

    static void dress(SlotData slot, SlotData dressed)
    {
        slot.initArray(dressed.displayDataList.Length);
        foreach (var display in dressed.displayDataList)
            slot.addDisplayData(display);
    }

    /// <summary>1 for a root bone.</summary>
    int depthOf(BoneData bone)
    {
        var depth = 1;
        for (var parent = getBoneData(bone.parent); parent != null; parent = getBoneData(parent.parent))
        {
            if (++depth > _boneDataList.Length)
                throw new InvalidDataException($"Armature \"{name}\": bone \"{bone.name}\" is among its own parents");
        }
        return depth;
    }

    /// <summary>A bone moves with its parents, also with those that the animations leave alone.</summary>
    void addParents(PartialAnimationData needed)
    {
        for (var i = _boneDataList.Length - 1; i >= 0; i--)
        {
            var bone = _boneDataList[i];
            if (needed.avaliableDisplayObject.ContainsKey(bone.name) && getBoneData(bone.parent) is { } parent)
                needed.add(parent.name, []);
        }
    }
}
