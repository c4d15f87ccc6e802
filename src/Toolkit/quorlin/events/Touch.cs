using quorlin.display;
using vantex.geom;

namespace quorlin.events;

/// <summary>One contact of the pointer with the stage.</summary>
public class Touch(int id)
{
    readonly List<DisplayObject> _bubbleChain = [];
    float _globalX, _globalY;
    DisplayObject? _target;

    public int id { get; set; } = id;

    /// <summary>On the stage. Writing it keeps the value before as the previous one.</summary>
    public float globalX
    {
        get => _globalX;
        set
        {
            previousGlobalX = float.IsNaN(_globalX) ? value : _globalX;
            _globalX = value;
        }
    }

    /// <inheritdoc cref="globalX"/>
    public float globalY
    {
        get => _globalY;
        set
        {
            previousGlobalY = float.IsNaN(_globalY) ? value : _globalY;
            _globalY = value;
        }
    }

    public float previousGlobalX { get; set; }
    public float previousGlobalY { get; set; }
    public int tapCount { get; set; }
    public string phase { get; set; } = TouchPhase.HOVER;

    /// <summary>Seconds since the scene was loaded.</summary>
    public double timestamp { get; set; }

    /// <summary>Whoever scrolls with a touch takes it from the buttons: they don't click. The next press has it false again.</summary>
    public bool cancelled { get; set; }

    /// <summary>The object that was hit.</summary>
    public DisplayObject? target
    {
        get => _target;
        set
        {
            // Also for the same object: it may have moved to another parent.
            _target = value;
            _bubbleChain.Clear();
            for (var link = value; link != null; link = link.parent)
                _bubbleChain.Add(link);
        }
    }

    public Point getLocation(DisplayObject space, Point? resultPoint = null) => convert(space, _globalX, _globalY, resultPoint);

    public Point getPreviousLocation(DisplayObject space, Point? resultPoint = null) =>
        convert(space, previousGlobalX, previousGlobalY, resultPoint);

    public Point getMovement(DisplayObject space, Point? resultPoint = null)
    {
        var result = getPreviousLocation(space, resultPoint);
        var (x, y) = (result.x, result.y);
        getLocation(space, result);
        return result.setTo(result.x - x, result.y - y);
    }

    /// <summary>Whether the touch is on this object or on something in it.</summary>
    public bool isTouching(DisplayObject @object) => _bubbleChain.Contains(@object);

    public Touch clone() => new(id)
    {
        _globalX = _globalX,
        _globalY = _globalY,
        previousGlobalX = previousGlobalX,
        previousGlobalY = previousGlobalY,
        tapCount = tapCount,
        phase = phase,
        timestamp = timestamp,
        cancelled = cancelled,
        target = target,
    };

    static Point convert(DisplayObject space, float x, float y, Point? result)
    {
        result = result?.setTo(x, y) ?? new Point(x, y);
        return space.globalToLocal(result, result);
    }
}
