namespace Platform;

/// <summary>One place in the scene's tree, with a position, a rotation and a scale that everything below it follows.</summary>
/// <remarks>Calls on a removed node do nothing.</remarks>
public sealed class Node
{
    /// <summary>The top of the tree. It draws whatever hangs below it.</summary>
    public static readonly Node Root = new();

    readonly bool _isRoot;
    Vec3 _place, _scale = Vec3.One;
    float _angle;
    Affine _world = Affine.Identity;

    // Below a stale node all nodes are stale, so marking stops at the first one that is marked already.
    bool _stale = true;

    Node? _firstChild, _lastChild, _next, _previous;
    Script? _firstScript, _lastScript;

    /// <summary>A new node stands at the top of the tree until it is attached.</summary>
    public Node(string name)
    {
        Name = name;
        Append(Root);
    }

    Node() => (Name, _isRoot) = ("root", true);

    public string Name { get; set; }
    public bool Removed { get; private set; }
    public Node? Parent { get; private set; }

    /// <summary>Switched off, neither this node nor anything below it is drawn or called by the frame loop.</summary>
    public bool Shown { get; set; } = true;

    /// <summary>Draws the subtree in an order of its own; without one it is drawn parents first, in the order of attaching.</summary>
    public IDrawOrder? DrawOrder { get; set; }

    public Node? FirstChild => _firstChild;
    public Node? NextSibling => _next;
    internal Painter? FirstPainter { get; set; }

    public bool ShownInTree
    {
        get
        {
            var node = this;
            while (node.Shown && node.Parent != null)
                node = node.Parent;
            return node._isRoot && node.Shown;
        }
    }

    /// <summary>Position below the parent, y pointing up.</summary>
    public Vec3 Place
    {
        get => _place;
        set
        {
            if (value == _place || Removed)
                return;
            _place = value;
            MarkStale();
        }
    }

    /// <summary>Rotation in degrees, against the clock.</summary>
    public float Angle
    {
        get => _angle;
        set
        {
            if (value == _angle || Removed)
                return;
            _angle = value;
            MarkStale();
        }
    }

    public Vec3 Scale
    {
        get => _scale;
        set
        {
            if (value == _scale || Removed)
                return;
            _scale = value;
            MarkStale();
        }
    }

    /// <summary>From this node's own space to the world's.</summary>
    public ref readonly Affine World
    {
        get
        {
            if (_stale)
                Refresh();
            return ref _world;
        }
    }

    /// <summary>The lengths that this node's unit steps along x and y have in the world.</summary>
    public Vec2 WorldScale
    {
        get
        {
            ref readonly var w = ref World;
            return new Vec2(MathF.Sqrt(w.A * w.A + w.B * w.B), MathF.Sqrt(w.C * w.C + w.D * w.D));
        }
    }

    public Vec2 ToWorld(Vec2 local) => World.Apply(local);
    public Vec2 ToLocal(Vec2 world) => World.Undo(world);

    /// <summary>False when it, or something above it, has shrunk to nothing.</summary>
    public bool HasArea => World.HasArea;

    /// <summary>Moves this node, with all below it, to the end of a parent's children. Its own values stay as they are.</summary>
    /// <param name="parent">None for the top of the tree.</param>
    public void Attach(Node? parent)
    {
        parent ??= Root;
        if (Removed || _isRoot || parent.Removed || parent == Parent)
            return;
        for (var above = parent; above != null; above = above.Parent)
        {
            if (above == this)
                throw new ArgumentException($"\"{parent.Name}\" lies below \"{Name}\" and can't become its parent.", nameof(parent));
        }
        Unlink();
        Append(parent);
        MarkStale();
    }

    public T Add<T>() where T : Script, new()
    {
        var script = new T { Node = this };
        if (Removed)
            return script;
        if (_lastScript == null)
            _firstScript = script;
        else
            _lastScript.NextOnNode = script;
        _lastScript = script;
        if (script is Painter painter)
            AddPainter(painter);
        else
            Scripts.Join(script);
        return script;
    }

    /// <summary>The first script of a kind, or none.</summary>
    public T? Get<T>() where T : Script
    {
        for (var script = _firstScript; script != null; script = script.NextOnNode)
        {
            if (script is T found)
                return found;
        }
        return null;
    }

    /// <summary>Removes this node and all below it for good.</summary>
    public void Remove()
    {
        if (Removed)
            return;
        if (_isRoot)
        {
            while (_firstChild != null)
                _firstChild.Remove();
            return;
        }
        Unlink();
        Drop();
    }

    void Drop()
    {
        Removed = true;
        for (var script = _firstScript; script != null; script = script.NextOnNode)
            Scripts.Drop(script);
        for (var child = _firstChild; child != null; child = child._next)
            child.Drop();
    }

    void AddPainter(Painter painter)
    {
        if (FirstPainter == null)
        {
            FirstPainter = painter;
            return;
        }
        var last = FirstPainter;
        while (last.NextPainter != null)
            last = last.NextPainter;
        last.NextPainter = painter;
    }

    void Append(Node parent)
    {
        Parent = parent;
        _previous = parent._lastChild;
        if (_previous == null)
            parent._firstChild = this;
        else
            _previous._next = this;
        parent._lastChild = this;
    }

    void Unlink()
    {
        var parent = Parent!;
        if (_previous == null)
            parent._firstChild = _next;
        else
            _previous._next = _next;
        if (_next == null)
            parent._lastChild = _previous;
        else
            _next._previous = _previous;
        (Parent, _previous, _next) = (null, null, null);
    }

    void MarkStale()
    {
        if (_stale)
            return;
        _stale = true;
        for (var child = _firstChild; child != null; child = child._next)
            child.MarkStale();
    }

    void Refresh()
    {
        _stale = false;
        var (sin, cos) = _angle == 0 ? (0, 1) : MathF.SinCos(_angle * (MathF.PI / 180));
        var own = new Affine(cos * _scale.X, sin * _scale.X, -sin * _scale.Y, cos * _scale.Y, _place.X, _place.Y);
        _world = Parent == null ? own : Parent.World * own;
    }
}
