using quorlin.display;
using quorlin.events;
using rigwell.cache;
using rigwell.core;
using rigwell.events;
using rigwell.factories;
using rigwell.fast.animation;
using rigwell.objects;
using rigwell.textures;

namespace rigwell.fast;

/// <summary>A skeleton on screen: bones that animations move, and slots on them that show pictures or other armatures.</summary>
public partial class FastArmature : EventDispatcher, ICacheableArmature
{
    /// <summary>Parents before their children.</summary>
    public readonly List<FastBone> boneList = [];

    public readonly List<FastSlot> slotList = [];
    public readonly List<FastSlot> slotHasChildArmatureList = [];

    public string name = "";
    public object? userData;

    /// <summary>Whether one mesh draws all its pictures.</summary>
    public bool isMesh;

    /// <summary>Whether it may build more when it plays an animation that it wasn't built for.</summary>
    public bool allowChange;

    /// <summary>Whether its last pose came from a record.</summary>
    public bool useCache;

    // What builds its slots and what they show.
    public BaseFactory factory;
    public ITextureAtlas atlas;
    public RigwellData rigwellData;

    protected readonly object _display;
    protected readonly Dictionary<string, FastBone> _boneDic = [];
    protected readonly Dictionary<string, FastSlot> _slotDic = [];
    protected readonly Queue<Event> _eventList = new();
    protected bool _slotsZOrderChanged;
    protected bool _delayDispose;

    /// <summary>Updates under way: a listener, or a frame's action, may start one within another.</summary>
    protected int _lockDispose;

    // From the lowest to the highest; found out when it is needed.
    FastSlot[]? _stack;

    /// <param name="display">The sprite that its slots are shown in.</param>
    public FastArmature(object display)
    {
        _display = display;
        animation = new FastAnimation(this);
    }

    public FastAnimation animation { get; }

    public virtual object display => _display;
    public virtual ArmatureData armatureData { get; set; }
    public virtual bool enableCache { get; set; }
    public virtual bool enableEventDispatch { get; set; } = true;

    IArmatureAnimation IArmature.animation => animation;

    public virtual IArmatureAnimation getAnimation() => animation;

    public virtual Dictionary<string, FastSlot> getSlotDic() => _slotDic;

    public virtual FastBone? getBone(string? name) => name == null ? null : _boneDic.GetValueOrDefault(name);

    public virtual FastSlot? getSlot(string? name) => name == null ? null : _slotDic.GetValueOrDefault(name);

    public virtual FastSlot? getSlotByDisplay(object? display) =>
        display == null ? null : slotList.Find(slot => slot.display == display);

    public virtual FastBone? getBoneByDisplay(object? display) => getSlotByDisplay(display)?.parent;

    /// <summary>Moves the armature on, and sends the events of what it has passed.</summary>
    /// <param name="passedTime">In seconds. 0 brings everything up to date, even if the armature stands still.</param>
    public virtual void advanceTime(float passedTime)
    {
        if (passedTime != 0 && !animation.isPlaying)
        {
            // Whoever holds it may still hide bones or change the order of slots.
            restack();
            updateMesh();
            return;
        }

        _lockDispose++;
        try
        {
            update(passedTime);
        }
        finally
        {
            _lockDispose--;
        }
        if (_delayDispose)
            dispose();
        else
            updateMesh();
    }

    /// <summary>Shows what has changed, if one mesh draws the armature.</summary>
    public virtual void updateMesh() => (_display as MeshSprite)?.updateMesh();

    /// <summary>Sends an event when the present update ends.</summary>
    public virtual void addEvent(Event @event)
    {
        if (enableEventDispatch)
            _eventList.Enqueue(@event);
    }

    /// <summary>Has a bone, or all of them, computed in the next update.</summary>
    public virtual void invalidUpdate(string? boneName = null)
    {
        if (boneName != null)
            getBone(boneName)?.invalidUpdate();
        else
            boneList.ForEach(bone => bone.invalidUpdate());
    }

    /// <summary>Puts parents before their children again, after a bone has been given another parent.</summary>
    public virtual void sortBoneList()
    {
        List<FastBone> sorted = [.. boneList.OrderBy(levelOf)];
        boneList.Clear();
        boneList.AddRange(sorted);
    }

    /// <summary>Has the slots put in order when the present update ends, or the next one.</summary>
    public virtual void invalidateSlotsZOrder() => _slotsZOrderChanged = true;

    /// <summary>Lets the slots cover each other in the order that the skeleton gives them.</summary>
    /// <remarks>From the top down, a display that has just been put on top takes one move.</remarks>
    public virtual void updateSlotsZOrder()
    {
        _slotsZOrderChanged = false;
        _stack ??= findStack();
        var above = -1;
        for (var i = _stack.Length - 1; i >= 0; i--)
        {
            var slot = _stack[i];
            var place = slot.displayIndex < 0 ? -1 : slot.getDisplayIndex();
            if (place < 0)
                continue;
            if (above >= 0 && place > above)
                slot.addToArmature(above);
            else
                above = place;
        }
    }

    public virtual void resetAnimation()
    {
        animation.animationState.resetTimelineStateList();
        foreach (var slot in slotList)
            slot.resetToOrigin();
        animation.stop();
    }

    public virtual void cacheGeneratorMode(bool flag)
    {
        foreach (var slot in slotList)
            slot.cacheGeneratorMode(flag);
    }

    /// <summary>Records animations, and plays them from the record from now on.</summary>
    /// <param name="frameRate">Frames per second of the record; 0 for the skeleton's own.</param>
    /// <param name="animationList">None for all animations.</param>
    /// <param name="loop">Whether the last frames lead over to the first.</param>
    /// <returns>The record, which other armatures of the same data can play from too.</returns>
    public virtual AnimationCacheManager enableAnimationCache(double frameRate, IReadOnlyList<string>? animationList = null,
        bool loop = true)
    {
        var manager = AnimationCacheManager.initWithArmatureData(armatureData, frameRate);
        if (animationList == null)
            manager.initAllAnimationCache();
        foreach (var animationName in animationList ?? [])
            manager.initAnimationCache(animationName);
        manager.setCacheGeneratorArmature(this);
        manager.generateAllAnimationCache(loop);
        manager.bindCacheUserArmature(this);
        manager.cacheGeneratorArmature = null;
        enableCache = true;
        return manager;
    }

    /// <summary>Armatures within this one play along, as far as they have the animation.</summary>
    public virtual void playChildren(string animationName)
    {
        for (var i = slotHasChildArmatureList.Count - 1; i >= 0; i--)
            slotHasChildArmatureList[i].childArmature?.animation.gotoAndPlay(animationName);
    }

    /// <summary>The animation itself has reached one of its key frames.</summary>
    public virtual void arriveAtFrame(Frame frame, IAnimationState animationState)
    {
        if (frame.@event != null && hasEventListener(FrameEvent.ANIMATION_FRAME_EVENT))
        {
            addEvent(new FrameEvent(FrameEvent.ANIMATION_FRAME_EVENT)
            {
                animationState = animationState,
                frameLabel = frame.@event,
            });
        }
        if (frame.action != null && !animation.isStarting(frame.action))
            animation.gotoAndPlay(frame.action);
    }

    /// <summary>Ends the armature and what its slots show: at once, or when the update under way has ended.</summary>
    public virtual void dispose()
    {
        _delayDispose = true;
        if (_lockDispose > 0)
            return;
        userData = null;
        animation.dispose();
        slotList.ForEach(slot => slot.dispose());
        boneList.ForEach(bone => bone.dispose());
        slotList.Clear();
        boneList.Clear();
        slotHasChildArmatureList.Clear();
        _slotDic.Clear();
        _boneDic.Clear();
        _eventList.Clear();
        _stack = null;
    }

    void update(float passedTime)
    {
        animation.advanceTime(passedTime);
        updatePose();
        for (var i = slotHasChildArmatureList.Count - 1; i >= 0; i--)
            slotHasChildArmatureList[i].childArmature?.advanceTime(passedTime);
        restack();
        while (_eventList.TryDequeue(out var @event))
            dispatchEvent(@event);
    }

    void updatePose()
    {
        if (animation.animationState.isUseCache())
        {
            useCache = true;
            return;
        }
        if (useCache)
            leaveCache();
        foreach (var bone in boneList)
            bone.update(false);
        foreach (var slot in slotList)
            slot.update();
    }

    void leaveCache()
    {
        useCache = false;
        invalidUpdate();
        foreach (var slot in slotList)
            slot.switchTransformToBackup();
    }

    void restack()
    {
        if (_slotsZOrderChanged)
            updateSlotsZOrder();
    }

    static int levelOf(FastBone bone) => bone.parent == null ? 0 : levelOf(bone.parent) + 1;

    /// <remarks>Of slots with the same order, the first one lies in its place and the others below everything else.</remarks>
    FastSlot[] findStack()
    {
        List<FastSlot> placed = [.. slotList.DistinctBy(slot => slot._originZOrder).OrderBy(slot => slot._originZOrder)];
        return [.. slotList.Except(placed), .. placed];
    }
}
