using rigwell.cache;
using rigwell.objects;
using rigwell.utils;
using vantex.geom;

namespace rigwell.fast;

/// <summary>What has a place in an armature: a bone, or a slot on one.</summary>
public abstract class FastDBObject
{
    static readonly DBTransform sFollowed = new();
    static readonly Matrix sFollowedMatrix = new();

    /// <summary>The recorded frames of the present animation.</summary>
    public FrameCache[]? frameCaches;

    public object? userData;
    public bool inheritRotation = true;
    public bool inheritScale = true;
    public bool inheritTranslation = true;

    /// <summary>None until it has joined one.</summary>
    public FastArmature? armature;

    // Its own pair, or that of a recorded frame, which nobody writes to.
    protected internal DBTransform _global;
    protected internal Matrix _globalTransformMatrix;

    protected readonly DBTransform _globalBackup = new();
    protected readonly Matrix _globalTransformMatrixBackup = new();
    protected readonly DBTransform _origin = new();
    protected bool _visible = true;
    protected FastBone? _parent;

    protected FastDBObject() => switchTransformToBackup();

    public virtual string name { get; set; } = "";

    /// <summary>The recorded frame that is shown.</summary>
    public FrameCache? frameCache { get; set; }

    /// <summary>Seen from the armature.</summary>
    public virtual DBTransform global => _global;

    /// <inheritdoc cref="global"/>
    public virtual Matrix globalTransformMatrix => _globalTransformMatrix;

    /// <summary>At rest, seen from the parent.</summary>
    public DBTransform origin => _origin;

    /// <summary>None for a root bone.</summary>
    public FastBone? parent => _parent;

    public virtual bool visible
    {
        get => _visible;
        set => _visible = value;
    }

    /// <summary>Takes its place from the recorded frame.</summary>
    public virtual void updateByCache()
    {
        _global = frameCache!.globalTransform;
        _globalTransformMatrix = frameCache.globalTransformMatrix;
    }

    /// <summary>Computes its place itself again.</summary>
    public virtual void switchTransformToBackup()
    {
        _global = _globalBackup;
        _globalTransformMatrix = _globalTransformMatrixBackup;
    }

    public virtual void setParent(FastBone? value) => _parent = value;

    /// <summary>Computes its place in the armature.</summary>
    public abstract void updateGlobal();

    public virtual void dispose()
    {
        userData = null;
        armature = null;
        _parent = null;
    }

    /// <summary>Gives it the place that it has beside its parent, before it follows that.</summary>
    protected abstract void calculateRelativeParentTransform();

    /// <summary>The parent, as far as this object follows it. To be released before the next object asks.</summary>
    protected virtual ParentTransformObject? calculateParentTransform()
    {
        if (_parent == null || !(inheritTranslation || inheritRotation || inheritScale))
            return null;
        if (followsAllOf(_parent._global))
            return ParentTransformObject.helper.setTo(_parent._global, _parent._globalTransformMatrix);

        sFollowed.copy(_parent._global);
        if (!inheritTranslation)
            sFollowed.x = sFollowed.y = 0;
        if (!inheritRotation)
            sFollowed.rotation = 0;
        if (!inheritScale)
            sFollowed.scaleX = sFollowed.scaleY = 1;
        TransformUtil.transformToMatrix(sFollowed, sFollowedMatrix);
        return ParentTransformObject.helper.setTo(sFollowed, sFollowedMatrix);
    }

    bool followsAllOf(DBTransform parent) =>
        (inheritTranslation || parent is { x: 0, y: 0 })
        && (inheritRotation || parent is { skewX: 0, skewY: 0 })
        && (inheritScale || parent is { scaleX: 1, scaleY: 1 });
}
