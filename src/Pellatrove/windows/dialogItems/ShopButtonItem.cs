using injection;
using pellatrove.ui.constructor.elements;
using quorlin.events;
using quorlin.text;

namespace pellatrove.windows.dialogItems;

/// <summary>Something in the shop that the player can press, on its button or anywhere else.</summary>
public abstract class ShopButtonItem : UIScrollableItem, IShopItem
{
    [Element("ButtonBuy")] protected UIButton _buttonBuy;
    [Element("tfPackName")] protected TextField _tfPackName;

    /// <summary>The whole tile.</summary>
    [Element("TouchButton")] protected UIButton _touchButton;

    protected Action<string>? _callback;

    protected ShopButtonItem() => useLayout(getTemplateName());

    public override float getGridPaddingX() => 2;
    public override float getGridPaddingY() => 2;
    public abstract string getTemplateName();

    /// <param name="callback">Gets the name of the pack that the player wants, or of the offer's dialog.</param>
    public virtual void setCallback(Action<string> callback) => _callback = callback;

    public abstract void onButtonClick(Event @event);

    public virtual void addButtonClick()
    {
        _buttonBuy.addEventListener(Event.TRIGGERED, onButtonClick);
        _touchButton.addEventListener(Event.TRIGGERED, onButtonClick);
    }

    public virtual void removeButtonClick()
    {
        _buttonBuy.removeEventListener(Event.TRIGGERED, onButtonClick);
        _touchButton.removeEventListener(Event.TRIGGERED, onButtonClick);
    }
}
