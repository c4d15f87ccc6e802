using Platform;
using quorlin.diagnostics;
using quorlin.events;
using quorlin.filters;
using vantex.geom;

namespace quorlin.display;

/// <summary>Anything that can be seen on the stage: a place in the tree of displays, with a node of the scene that follows it.</summary>
/// <remarks>Display coordinates count y downwards and turn with the clock, in radians; a node counts y upwards.</remarks>
public abstract partial class DisplayObject : EventDispatcher
{
    const float TO_DEGREES = -57.29578f;
    const float TO_RADIANS = -0.017453292f;

    static readonly Rectangle sMeasured = new(0, 0, 0, 0);

    /// <summary>Whether each new object's node tells its state, for debuggers.</summary>
    public static bool DEBUG;

    /// <summary>Switched off, neither this object nor anything in it is touched.</summary>
    public bool touchable = true;

    public readonly Node mSceneNode;
    public float mPivotX, mPivotY;
    public float mAlpha = 1;

    /// <summary>The alpha that is seen: its own through all its parents'.</summary>
    public float mRealAlpha = 1;

    public bool mVisible = true;
    public DisplayObjectContainer? mParent;
    public int mDrawIndex;
    public int mLayer;
    public bool mDisposed;
    public string mBlendMode = "normal";

    // As the node has them, and kept when it is gone.
    protected Vec3 _localPosition;
    protected Vec3 _localScale = Vec3.One;
    protected float _localRotation;

    string _name = "";
    FlashMatrixHelper? _matrixHelper;

    protected DisplayObject()
    {
        mSceneNode = new Node("");
        mSceneNode.Attach(Stage.defaultParent);
        if (DEBUG)
            mSceneNode.Add<DisplayObjectDebugger>().setDisplayObject(this);
    }

    public virtual float x
    {
        get => _localPosition.X;
        set
        {
            _localPosition.X = value;
            mSceneNode.Place = _localPosition;
        }
    }

    public virtual float y
    {
        get => -_localPosition.Y;
        set
        {
            _localPosition.Y = -value;
            mSceneNode.Place = _localPosition;
        }
    }

    public virtual float scaleX
    {
        get => _localScale.X;
        set
        {
            _localScale.X = _localScale.Z = value;
            mSceneNode.Scale = _localScale;
        }
    }

    public virtual float scaleY
    {
        get => _localScale.Y;
        set
        {
            _localScale.Y = value;
            mSceneNode.Scale = _localScale;
        }
    }

    /// <summary>In radians.</summary>
    public virtual float rotation
    {
        get => _localRotation * TO_RADIANS;
        set
        {
            _localRotation = value * TO_DEGREES;
            mSceneNode.Angle = _localRotation;
        }
    }

    public virtual float pivotX
    {
        get => mPivotX;
        set
        {
            if (value == mPivotX)
                return;
            mPivotX = value;
            UpdatePivot();
        }
    }

    public virtual float pivotY
    {
        get => mPivotY;
        set
        {
            if (value == mPivotY)
                return;
            mPivotY = value;
            UpdatePivot();
        }
    }

    /// <summary>As the parent sees it. Writing it changes the scale.</summary>
    public virtual float width
    {
        get => getBounds(mParent, sMeasured).width;
        set
        {
            scaleX = 1;
            var measured = getBounds(mParent, sMeasured).width;
            if (measured != 0)
                scaleX = value / measured;
        }
    }

    /// <inheritdoc cref="width"/>
    public virtual float height
    {
        get => getBounds(mParent, sMeasured).height;
        set
        {
            scaleY = 1;
            var measured = getBounds(mParent, sMeasured).height;
            if (measured != 0)
                scaleY = value / measured;
        }
    }

    public virtual float alpha
    {
        get => mAlpha;
        set
        {
            if (value == mAlpha)
                return;
            mAlpha = value;
            if (mParent != null)
                updateAlphaInternal(mParent.mRealAlpha);
        }
    }

    public virtual bool visible
    {
        get => mVisible;
        set
        {
            if (value == mVisible)
                return;
            mVisible = value;
            mSceneNode.Shown = value;
        }
    }

    public virtual string name
    {
        get => _name;
        set => _name = mSceneNode.Name = value;
    }

    public string blendMode
    {
        get => mBlendMode;
        set
        {
            if (value == null || value == mBlendMode)
                return;
            mBlendMode = value;
            updateDrawMode();
        }
    }

    /// <summary>Position, rotation and scale in one. A skew can't be shown: it leaves the rotation as it was.</summary>
    public virtual Matrix transformationMatrix
    {
        get
        {
            var (sin, cos) = MathF.SinCos(rotation);
            var matrix = new Matrix();
            matrix.setTo(cos * scaleX, sin * scaleX, -sin * scaleY, cos * scaleY, x, y);
            return matrix;
        }
        set
        {
            _matrixHelper ??= new FlashMatrixHelper();
            _matrixHelper.matrix = value;
            (_localPosition, _localScale, _localRotation) = (_matrixHelper.translate, _matrixHelper.scale, _matrixHelper.vecRotation.Z);
            applyToNode();
        }
    }

    public virtual FragmentFilter? filter { get; set; }
    public bool useHandCursor { get; set; }

    /// <summary>Place in the drawing order of its layer.</summary>
    public int drawIndex
    {
        get => mDrawIndex;
        set
        {
            mDrawIndex = value;
            UpdateDrawIndex();
        }
    }

    /// <summary>One of the host's drawing layers.</summary>
    public virtual int engineLayer
    {
        get => mLayer;
        set => mLayer = value;
    }

    public bool disposed => mDisposed;
    public Node sceneNode => mSceneNode;
    public DisplayObjectContainer? parent => mParent;

    /// <summary>None while the object isn't on the stage.</summary>
    public Stage? stage => baseObj as Stage;

    /// <summary>The ancestor that lies directly on the stage.</summary>
    public DisplayObject? root
    {
        get
        {
            var link = this;
            while (link.mParent is not (null or Stage))
                link = link.mParent;
            return link.mParent == null ? null : link;
        }
    }

    /// <summary>The top of the tree that the object hangs in.</summary>
    public DisplayObject baseObj
    {
        get
        {
            var link = this;
            while (link.mParent != null)
                link = link.mParent;
            return link;
        }
    }

    public void removeFromParent(bool dispose = false)
    {
        if (mParent != null)
            mParent.removeChild(this, dispose);
        else if (dispose)
            this.dispose();
    }

    /// <summary>Only containers call this: it doesn't touch their lists.</summary>
    public virtual void SetParent(DisplayObjectContainer? parent)
    {
        mParent = parent;
        mSceneNode.Shown = mVisible;
        mSceneNode.Attach(parent?.mSceneNode ?? Stage.defaultParent);
        if (parent == null)
            return;
        updateAlphaInternal(parent.mRealAlpha);
        parentChanged();
        engineLayer = parent.engineLayer;
        if (!mDrawRoot)
            takeClipping(parent);
    }

    /// <summary>Recomputes the alpha that is seen.</summary>
    public void updateAlphaInternal(float parentAlpha)
    {
        var seen = Math.Clamp(parentAlpha * mAlpha, 0, 1);
        if (seen == mRealAlpha)
            return;
        mRealAlpha = seen;
        UpdateColor();
    }

    /// <summary>The object is of no use afterwards, but stays in its parent's list until it is removed.</summary>
    public virtual void dispose()
    {
        mDisposed = true;
        cancelRedraw();
        removeEventListeners();
        mSceneNode.Remove();
    }

    public virtual void UpdatePivot() { }

    /// <summary>The object, or something that holds it, has a new parent.</summary>
    public virtual void parentChanged() { }

    public virtual void UpdateColor() { }
    public virtual void UpdateDrawIndex() { }

    /// <summary>Lets what lies at the given side or middle of the bounds be the object's origin.</summary>
    public virtual void alignPivot(string? hAlign, string? vAlign) { }

    void applyToNode()
    {
        mSceneNode.Place = _localPosition;
        mSceneNode.Scale = _localScale;
        mSceneNode.Angle = _localRotation;
    }
}
