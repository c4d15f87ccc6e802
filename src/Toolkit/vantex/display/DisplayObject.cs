using vantex.events;
using vantex.geom;

namespace vantex.display;

/// <summary>Stands where services ask for the stage or for a sprite on it: it sends events, and shows nothing.</summary>
public abstract class DisplayObject : EventDispatcher
{
    public string? name;

    public virtual DisplayObjectContainer? parent => null;
    public virtual float scaleX { get => 0; set { } }
    public virtual float scaleY { get => 0; set { } }
    public virtual float x { get => 0; set { } }
    public virtual float y { get => 0; set { } }
    public virtual bool visible { get => false; set { } }
    public Stage? stage => null;

    public virtual Rectangle? getBounds(DisplayObject? targetSpace) => null;

    public Point localToGlobal(Point p) => p;
    public Point globalToLocal(Point p) => p;
}
