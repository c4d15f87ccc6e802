using injection;
using pellatrove.ui.constructor.elements;
using quorlin.display;

namespace pollywink.ui.field;

/// <summary>A star that the score has earned.</summary>
public class PollywinkProgressStar : UIElement
{
    [Element("StarProgressInner")] protected DisplayObject _inner;

    public virtual void hide() => visible = false;
    public virtual void show() => visible = true;
}
