namespace pellatrove.ui.constructor.elements;

/// <summary>Can be clicked, but doesn't change its looks.</summary>
public class UISimpleButton : UIElement
{
    public UISimpleButton() => initTouch(false);
}
