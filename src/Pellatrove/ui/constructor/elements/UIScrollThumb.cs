namespace pellatrove.ui.constructor.elements;

/// <summary>The part of a scroll bar that is dragged. The scroll view listens to its touches.</summary>
public class UIScrollThumb : UIElement
{
    public UIScrollThumb() => useHandCursor = touchGroup = true;
}
