using rigwell.cache;
using rigwell.core;
using rigwell.objects;
using rigwell.utils;
using vantex.errors;

namespace rigwell.fast;

/// <summary>Shows one of several displays on a bone.</summary>
/// <remarks>Subclasses know what a display is, and how it is put on screen.</remarks>
public abstract class FastSlot : FastDBObject, ISlotCacheGenerator
{
    /// <summary>Whether any of its displays is an armature.</summary>
    public bool hasChildArmature;

    protected DisplayData[] _displayDataList = [];
    protected object?[] _displayList = [];
    protected object? _currentDisplay;
    protected int _currentDisplayIndex = -1;
    protected int _originDisplayIndex;

    /// <summary>The only part of <see cref="zOrder"/> that decides what covers what.</summary>
    protected internal int _originZOrder;

    protected float _tweenZOrder;
    protected float _offsetZOrder;
    protected readonly ColorTransformLite _colorTransform = new();
    protected bool _isColorChanged;
    protected string? _blendMode;

    /// <summary>While the armature is recorded, the display is left alone.</summary>
    protected bool _cacheGeneratorMode;

    bool _frameVisible = true;

    /// <summary>-1 for nothing.</summary>
    public virtual int displayIndex => _currentDisplayIndex;

    public virtual ColorTransformLite colorTransform => _colorTransform;

    /// <summary>Whether the present colour is another than the display's own.</summary>
    public virtual bool colorChanged => _isColorChanged;

    public override bool visible
    {
        set
        {
            if (value == _visible)
                return;
            _visible = value;
            updateVisibility();
        }
    }

    /// <summary>What the skeleton knows of the displays, in their order.</summary>
    public DisplayData[] displayDataList => _displayDataList;

    /// <summary>All that the slot can show. Armatures stand for themselves, not for what shows them.</summary>
    public virtual object?[] displayList
    {
        get => _displayList;
        set
        {
            if (value == null)
                throw new ArgumentError();
            var shown = _currentDisplayIndex < 0 ? null : _displayList[_currentDisplayIndex];
            _displayList = value;
            if (_currentDisplayIndex >= value.Length)
                changeDisplayIndex(-1);
            else if (_currentDisplayIndex >= 0 && value[_currentDisplayIndex] != shown)
                changeSlotDisplay(value[_currentDisplayIndex]);
        }
    }

    /// <summary>What is shown. Written while nothing is, it becomes the first display.</summary>
    public virtual object? display
    {
        get => _currentDisplay;
        set
        {
            if (_displayList.Length == 0)
                _displayList = [null];
            if (_currentDisplayIndex < 0)
                _currentDisplayIndex = 0;
            if (_displayList[_currentDisplayIndex] != value)
                changeSlotDisplay(value);
        }
    }

    /// <summary>The armature that is shown.</summary>
    public virtual IArmature? childArmature
    {
        get => _currentDisplayIndex < 0 ? null : _displayList[_currentDisplayIndex] as IArmature;
        set => display = value;
    }

    /// <summary>Writing it lets the armature put its slots in order again, but moves none of them to another place.</summary>
    public virtual float zOrder
    {
        get => _originZOrder + _tweenZOrder + _offsetZOrder;
        set
        {
            if (value == zOrder)
                return;
            _offsetZOrder = value - _originZOrder - _tweenZOrder;
            armature?.invalidateSlotsZOrder();
        }
    }

    public virtual string? blendMode
    {
        get => _blendMode;
        set
        {
            if (value == _blendMode)
                return;
            _blendMode = value;
            updateDisplayBlendMode(value);
        }
    }

    /// <summary>Whether the bone, the slot and the present frame all let it be seen.</summary>
    protected bool isVisible => _visible && _frameVisible && _parent is null or { visible: true };

    public virtual void initWithSlotData(SlotData slotData)
    {
        name = slotData.name;
        blendMode = slotData.blendMode;
        _originZOrder = slotData.zOrder;
        _displayDataList = slotData.displayDataList;
        _originDisplayIndex = slotData.displayIndex;
    }

    /// <summary>Sets what can be shown. What is shown stays.</summary>
    public virtual void initDisplayList(object?[] list) => _displayList = list;

    public virtual void cacheGeneratorMode(bool flag) => _cacheGeneratorMode = flag;

    public virtual void update()
    {
        if (_parent is not { _needUpdate: > 0 })
            return;
        updateGlobal();
        updateTransform();
    }

    public override void updateGlobal()
    {
        calculateRelativeParentTransform();
        TransformUtil.transformToMatrix(_global, _globalTransformMatrix);
        if (calculateParentTransform() is not { } parent)
            return;
        _globalTransformMatrix.concat(parent.parentGlobalTransformMatrix);
        parent.release();
        TransformUtil.matrixToTransform(_globalTransformMatrix, _global, true, true);
    }

    /// <summary>Chooses one of the recorded frames, or nothing to see when there are none.</summary>
    public virtual void useCacheFrame(int frame) => frameCache = frameCaches?[frame] ?? SlotFrameCache.emptyFrameCache;

    public override void updateByCache()
    {
        base.updateByCache();
        updateTransform();
        var frame = (SlotFrameCache)frameCache!;
        changeDisplayIndex(frame.displayIndex);
        var color = frame.colorTransform ?? ColorTransformUtil.originalColor;
        if (!ColorTransformUtil.isEqual(color, _colorTransform))
            applyColor(color, frame.colorTransform != null);
    }

    /// <param name="index">-1 for nothing. Nor is there anything to see at an index that the slot doesn't have.</param>
    public virtual void changeDisplayIndex(int index)
    {
        if (index >= _displayList.Length)
            index = -1;
        if (index == _currentDisplayIndex)
            return;
        var place = _currentDisplayIndex < 0 ? -1 : clearCurrentDisplay();
        _currentDisplayIndex = index;
        if (index < 0)
            return;
        if (index < _displayDataList.Length)
            _origin.copy(_displayDataList[index].transform);
        initCurrentDisplay(place);
    }

    /// <summary>Puts something else in place of what is shown, in the colour that the present frame gives.</summary>
    public virtual void changeSlotDisplay(object? value)
    {
        var color = _isColorChanged ? ColorTransformUtil.cloneColor(_colorTransform) : null;
        var place = clearCurrentDisplay();
        _displayList[_currentDisplayIndex] = value;
        initCurrentDisplay(place);
        if (color != null)
            applyColor(color, true);
    }

    /// <summary>Takes away what is shown.</summary>
    /// <returns>Its place among the armature's displays; -1 if it had none.</returns>
    public virtual int clearCurrentDisplay()
    {
        if (hasChildArmature)
            childArmature?.resetAnimation();
        if (_isColorChanged)
            applyColor(ColorTransformUtil.originalColor, false);
        var place = getDisplayIndex();
        removeDisplayFromContainer();
        return place;
    }

    /// <summary>Shows what the present index stands for.</summary>
    /// <param name="place">Among the armature's displays; -1 for the one that the slot's order gives.</param>
    public virtual void initCurrentDisplay(int place)
    {
        var entry = _displayList[_currentDisplayIndex];
        _currentDisplay = entry is IArmature child ? child.display : entry;
        updateDisplay(_currentDisplay);
        if (_currentDisplay == null || armature == null)
            return;

        addToArmature(place);
        if (place < 0)
            armature.invalidateSlotsZOrder();
        if (_blendMode != null)
            updateDisplayBlendMode(_blendMode);
        if (_isColorChanged)
            applyColor(_colorTransform, true);
        updateTransform();
        if (entry is IArmature shown)
            playAlong(shown, armature.animation.lastAnimationName);
    }

    /// <summary>Moves the display among those of the armature.</summary>
    /// <param name="place">-1 for above all others.</param>
    public virtual void addToArmature(int place)
    {
        addDisplayToContainer(armature!.display, place);
        updateVisibility();
    }

    public virtual void arriveAtFrame(SlotFrame frame, IAnimationState animationState)
    {
        changeDisplayIndex(frame.displayIndex);
        _frameVisible = frame.visible;
        updateVisibility();
        if (frame.displayIndex >= 0 && !float.IsNaN(frame.zOrder) && frame.zOrder != _tweenZOrder)
        {
            _tweenZOrder = frame.zOrder;
            armature!.invalidateSlotsZOrder();
        }
        if (frame.action != null)
            childArmature?.animation.gotoAndPlay(frame.action);
    }

    public virtual void hideSlots()
    {
        changeDisplayIndex(-1);
        if (frameCache != null)
            frameCache = SlotFrameCache.emptyFrameCache;
    }

    /// <summary>Shows what it showed at first.</summary>
    public virtual void showOrigin() => changeDisplayIndex(_originDisplayIndex);

    /// <summary>Shows what it showed at first, in its own colour.</summary>
    public virtual void resetToOrigin()
    {
        showOrigin();
        applyColor(ColorTransformUtil.originalColor, false);
    }

    /// <summary>Lets the display follow what can hide it. What the index has hidden stays hidden.</summary>
    public virtual void updateVisibility()
    {
        if (_currentDisplayIndex >= 0)
            updateDisplayVisible(isVisible);
    }

    public override void dispose()
    {
        base.dispose();
        _displayDataList = [];
        _displayList = [];
        _currentDisplay = null;
        _currentDisplayIndex = -1;
    }

    /// <summary>Gives the slot the display that it has to move, colour, show and hide; none if there is nothing to see.</summary>
    public abstract void updateDisplay(object? display);

    /// <summary>The display's place in its container's drawing order; -1 when it isn't in one.</summary>
    public abstract int getDisplayIndex();

    /// <summary>Shows the display at a place of the container's drawing order.</summary>
    /// <param name="index">-1 for above all others.</param>
    public abstract void addDisplayToContainer(object container, int index);

    /// <summary>Hides the display. Whether it leaves the container is up to the slot.</summary>
    public abstract void removeDisplayFromContainer();

    /// <summary>Moves the display to <see cref="FastDBObject.globalTransformMatrix"/>.</summary>
    public abstract void updateTransform();

    /// <summary>Hides or shows the display. Only called while the slot shows one.</summary>
    public abstract void updateDisplayVisible(bool visible);

    public abstract void updateDisplayBlendMode(string? blendMode);

    /// <param name="colorChanged">Whether the colour is another than the display's own.</param>
    public virtual void updateDisplayColor(float alphaMultiplier, float redMultiplier, float greenMultiplier,
        float blueMultiplier, bool colorChanged)
    {
        _colorTransform.alphaMultiplier = alphaMultiplier;
        _colorTransform.redMultiplier = redMultiplier;
        _colorTransform.greenMultiplier = greenMultiplier;
        _colorTransform.blueMultiplier = blueMultiplier;
        _isColorChanged = colorChanged;
    }

    protected override void calculateRelativeParentTransform()
    {
        _global.copy(_origin);
        if (_parent == null)
            return;
        _global.x += _parent._tweenPivot.x;
        _global.y += _parent._tweenPivot.y;
    }

    internal void applyColor(ColorTransformLite color, bool colorChanged) =>
        updateDisplayColor(color.alphaMultiplier, color.redMultiplier, color.greenMultiplier, color.blueMultiplier, colorChanged);

    /// <summary>An armature within another plays the same animation, if it has one of that name.</summary>
    static void playAlong(IArmature child, string? animationName)
    {
        if (animationName != null && child.animation.hasAnimation(animationName))
            child.animation.gotoAndPlay(animationName);
        else
            child.animation.play();
    }
}
