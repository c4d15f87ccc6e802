using injection;
using pellatrove.ui.constructor.elements;
using quorlin.events;
using quorlin.text;

namespace pellatrove.windows.dialogItems;

/// <summary>A country in which packs of coins are paid for by phone.</summary>
public class CountryItem : UIScrollableItem
{
    const float GAP = 3;

    [Element("CountryButton")] protected UIButton _buttonCountry;
    [Element("CountryButton.tfName")] protected TextField _tfName;

    protected Action<string>? _callback;
    protected string _name = "";

    public CountryItem()
    {
        buildFrom(getTemplateName());
        setTileSize(width, height + GAP);
    }

    public virtual string getTemplateName() => "SettingsCountryElement.json";

    /// <param name="callback">Gets the name.</param>
    public virtual void setContent(string name, string label, Action<string> callback)
    {
        (_name, _callback) = (name, callback);
        _tfName.text = label;
        _buttonCountry.addEventListener(Event.TRIGGERED, onClick);
    }

    public virtual void onClick(Event @event) => _callback?.Invoke(_name);

    public override void dispose()
    {
        _buttonCountry.removeEventListener(Event.TRIGGERED, onClick);
        base.dispose();
    }
}
