using quorlin.display;
using rigwell.objects;
using vantex.errors;

namespace rigwell.fast;

// How a factory fills an armature, and how an armature fills itself when it may change.
public partial class FastArmature
{
    protected readonly List<string> _buildedAnimations = [];
    protected bool _isPartial;
    protected string? _skinName;

    bool isFixed => _isPartial && !allowChange;
    bool canGrow => _isPartial && allowChange;

    /// <summary>Whether only what some animations use is built.</summary>
    public virtual void setPartial(bool isPartial) => _isPartial = isPartial;

    /// <param name="skinName">None for the first skin.</param>
    public virtual void setSkin(string? skinName)
    {
        _skinName = skinName;
        armatureData.setSkinData(skinName);
    }

    /// <param name="animations">None for a whole armature.</param>
    public virtual void buildFastBones(IReadOnlyList<string>? animations)
    {
        var needed = isFixed ? armatureData.getPartialData(animations!).avaliableDisplayObject : null;
        initBoneList(needed?.Count ?? armatureData.boneDataList.Length);
        foreach (var data in armatureData.boneDataList)
        {
            if (needed == null || needed.ContainsKey(data.name))
                addBone(FastBone.initWithBoneData(data), data.parent);
        }
    }

    /// <summary>Makes room for so many bones.</summary>
    public virtual void initBoneList(int length) => boneList.EnsureCapacity(length);

    /// <summary>Makes room for so many slots.</summary>
    public virtual void initSlotList(int length) => slotList.EnsureCapacity(length);

    /// <param name="parentName">A bone that isn't there counts as none.</param>
    public virtual void addBone(FastBone bone, string? parentName)
    {
        var parent = getBone(parentName);
        parent?.boneList.Add(bone);
        bone.setParent(parent);
        bone.armature = this;
        boneList.Add(bone);
        _boneDic[bone.name] = bone;
    }

    /// <summary>Builds slots and what they show, as far as the animations use it.</summary>
    /// <param name="animations">None for a whole armature.</param>
    /// <param name="isInit">False to build what an animation needs that comes later.</param>
    public virtual void buildSlotsForAnimations(IReadOnlyList<string>? animations, bool isInit)
    {
        var isNew = noteBuilt(animations);
        var used = _isPartial ? armatureData.getPartialData(animations!).avaliableDisplayObject : null;
        if (isInit)
            buildSlots(used);
        else if (isNew && canGrow)
            completeSlots(used!);
        (_display as MeshSprite)?.initMesh(slotList.Sum(slot => slot.displayList.Count(display => display != null)));
    }

    /// <summary>Builds what an animation needs and isn't there yet, if the armature may change.</summary>
    internal void completeFor(string animationName)
    {
        if (canGrow && !_buildedAnimations.Contains(animationName))
            buildSlotsForAnimations([animationName], false);
    }

    /// <summary>Hangs a slot on one of the bones.</summary>
    public virtual void addSlot(FastSlot slot, string boneName)
    {
        var bone = getBone(boneName) ?? throw new ArgumentError();
        slot.armature = this;
        bone.addSlot(slot);
        slotList.Add(slot);
        _slotDic[slot.name] = slot;
        _stack = null;
        noteChildArmature(slot);
    }

    /// <summary>Takes in a slot that the skeleton doesn't know, above all others.</summary>
    internal void addExtraSlot(FastSlot slot)
    {
        slot.armature = this;
        slot._originZOrder = slotList.Count == 0 ? 0 : slotList.Max(other => other._originZOrder) + 1;
        slotList.Add(slot);
        _slotDic[slot.name] = slot;
        _stack = null;

        // The bone may be at rest, and not place it any more.
        slot.updateGlobal();
        if (slot.displayIndex >= 0)
            slot.initCurrentDisplay(-1);
    }

    /// <summary>Whether any of the animations is new.</summary>
    bool noteBuilt(IReadOnlyList<string>? animations)
    {
        var before = _buildedAnimations.Count;
        foreach (var animationName in animations ?? [])
        {
            if (!_buildedAnimations.Contains(animationName))
                _buildedAnimations.Add(animationName);
        }
        return _buildedAnimations.Count > before;
    }

    void buildSlots(Dictionary<string, List<bool>>? used)
    {
        initSlotList(isFixed ? used!.Count : armatureData.slotDataList.Length);
        foreach (var data in armatureData.slotDataList)
        {
            if (getBone(data.parent) == null || used != null && !allowChange && !used.ContainsKey(data.name))
                continue;
            var slot = isMesh ? factory.generateMeshFastSlot() : factory.generateFastSlot();
            slot.initWithSlotData(data);
            slot.initDisplayList(buildDisplays(slot, new object?[data.displayDataList.Length], used));
            addSlot(slot, data.parent);
            slot.changeDisplayIndex(data.displayIndex);
        }
    }

    void completeSlots(Dictionary<string, List<bool>> used)
    {
        foreach (var slot in slotList)
        {
            if (!used.ContainsKey(slot.name))
                continue;
            slot.displayList = buildDisplays(slot, [.. slot.displayList], used);
            noteChildArmature(slot);
        }
    }

    /// <summary>Fills the empty places of a slot's displays, as far as they are used.</summary>
    object?[] buildDisplays(FastSlot slot, object?[] displays, Dictionary<string, List<bool>>? used)
    {
        var flags = used?.GetValueOrDefault(slot.name, []);
        for (var i = 0; i < slot.displayDataList.Length; i++)
        {
            if (displays[i] == null && (flags == null || i < flags.Count && flags[i]))
                displays[i] = buildDisplay(slot, slot.displayDataList[i]);
        }
        return displays;
    }

    object? buildDisplay(FastSlot slot, DisplayData data)
    {
        if (data.type == DisplayData.ARMATURE)
            return buildChildArmature(slot, data.name);
        return isMesh
            ? factory.generateMeshDisplay(atlas, data.name, data.pivot.x, data.pivot.y)
            : factory.generateDisplay(atlas, data.name, data.pivot.x, data.pivot.y);
    }

    FastArmature? buildChildArmature(FastSlot slot, string armatureName)
    {
        if (isMesh)
        {
            throw new Error($"{string.Join(',', _buildedAnimations)}: Mesh armature doesn't support child armatures. "
                + "Change armature type to 'fast'");
        }
        if (rigwellData.getArmatureDataByName(armatureName) is not { } data)
            return null;
        slot.hasChildArmature = true;
        return factory.buildFastArmatureUsingArmatureDataFromTextureAtlas(false, rigwellData, data, atlas, _skinName);
    }

    void noteChildArmature(FastSlot slot)
    {
        if (slot.hasChildArmature && !slotHasChildArmatureList.Contains(slot))
            slotHasChildArmatureList.Add(slot);
    }
}
