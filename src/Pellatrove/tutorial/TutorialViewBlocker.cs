using System.Collections.Generic;
using quorlin.display;
using vantex.geom;

namespace pellatrove.tutorial;

/// <summary>Dims the screen in a lesson. Touches reach only what lies in its holes.</summary>
public class TutorialViewBlocker : Sprite
{
    protected List<Rectangle> _targeted = [];
    protected QuadBatch? _quadBatch, _imageBatch;

    public override DisplayObject? hitTest(Point localPoint, bool forTouch = false) =>
        _targeted.Exists(hole => hole.containsPoint(localPoint)) ? null : base.hitTest(localPoint, forTouch);

    public virtual void addTargetedRect(Rectangle rectangle)
    {
        _targeted.Add(rectangle);
        touchGroup = true;
    }

    public virtual void reset()
    {
        _quadBatch?.reset();
        _imageBatch?.reset();
        _targeted = [];
    }

    /// <summary>Copies it.</summary>
    public virtual void addQuad(Quad quad) => (_quadBatch ??= addBatch()).addQuad(quad);

    /// <inheritdoc cref="addQuad"/>
    public virtual void addImage(Image image) => (_imageBatch ??= addBatch()).addImage(image);

    QuadBatch addBatch() => (QuadBatch)addChild(new QuadBatch());
}
