using pellatrove.domain;
using pellatrove.locale;
using pellatrove.ui.constructor.data;
using quorlin.display;
using quorlin.text;
using vantex.geom;
using BusEvent = vantex.events.Event;

namespace pellatrove.ui.constructor.elements;

/// <summary>The base of everything in the interface: a container that can be pressed and knows its life.</summary>
public partial class UIElement : DisplayObjectContainer
{
    /// <summary>How far the pointer may stray from a pressed element.</summary>
    public const float MAX_DRAG_DIST = 50;

    /// <summary>Added on every side where nothing else was touched: fingers are not exact.</summary>
    const float NEAR_MISS = 24;

    protected static readonly Rectangle HELPER_RECT = new(0, 0, 0, 0);
    protected static readonly Rectangle HELPER_BOOUNDS = new(0, 0, 0, 0);

    /// <summary>None for what code has made.</summary>
    public TemplateLayer? templateLayer;

    /// <summary>Late calls check it.</summary>
    protected bool _destroyed;

    protected bool mStopImidiate, mEnabled, mClickOnTouchBegin;
    protected string? mState;
    protected Rectangle? mTriggerBounds;

    public UIElement() => Repository.getInstance().eventDispatcher.addEventListener(T.LANG_CHANGED, langChanged);

    /// <summary>One of <see cref="TouchState"/>; none before the element can be touched.</summary>
    public virtual string? state
    {
        get => mState;
        set
        {
            mState = value;
            refreshState();
        }
    }

    public virtual bool enabled
    {
        get => mEnabled;
        set
        {
            if (value == mEnabled) return;

            mEnabled = value;
            state = value ? TouchState.UP : TouchState.DISABLED;
        }
    }

    /// <summary>Whether nobody else hears of a touch that clicked.</summary>
    public virtual bool stopImidiate
    {
        get => mStopImidiate;
        set => mStopImidiate = value;
    }

    public override void dispose()
    {
        if (_destroyed) return;

        Repository.getInstance().eventDispatcher.removeEventListener(T.LANG_CHANGED, langChanged);
        onDesrtoying();
        _destroyed = true;
        base.dispose();
    }

    /// <summary>What can be pressed is touched as a whole.</summary>
    public override DisplayObject? hitTest(Point localPoint, bool forTouch = false)
    {
        if (!forTouch || !useHandCursor) return base.hitTest(localPoint, forTouch);
        if (!visible || !touchable) return null;

        getBounds(this, HELPER_RECT);
        if (stage is { inflateClickRect: true }) HELPER_RECT.inflate(NEAR_MISS, NEAR_MISS);
        return HELPER_RECT.containsPoint(localPoint) ? this : null;
    }

    /// <summary>Texts are to be read again.</summary>
    public virtual void onLangChanged() { }

    /// <summary>After every build. Position, size, scale, rotation and alpha are the template's again.</summary>
    public virtual void onTemplateChanged() { }

    /// <summary>The element was fixed to its side of the screen again.</summary>
    public virtual void onPositionUpdated() { }

    /// <summary>Once, when the element and all that it holds are there.</summary>
    /// <remarks>For a screen this is still within its constructor: what it needs must stand in field initialisers.</remarks>
    public virtual void onUIInitialized() { }

    public virtual void onDesrtoying() { }

    public virtual TextField? getTextField(string path) => getElement(path) as TextField;

    public virtual DisplayObjectContainer? getContainer(string path) => getElement(path) as DisplayObjectContainer;

    public virtual UIButton? getButton(string path) => getElement(path) as UIButton;

    /// <param name="path">Names from this element down, joined by dots.</param>
    public virtual DisplayObject? getElement(string path)
    {
        DisplayObject? found = this;
        foreach (var name in path.Split('.')) found = (found as DisplayObjectContainer)?.getChildByName(name);
        return found;
    }

    /// <summary>The state has changed.</summary>
    public virtual void refreshState() { }

    void langChanged(BusEvent @event) => onLangChanged();
}
