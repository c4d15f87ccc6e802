using injection;
using pellatrove.ui.constructor.elements;
using pellatrove.windows.dialogItems;
using quorlin.display;
using quorlin.events;
using quorlin.text;

namespace pellatrove.windows;

/// <summary>A language in the list of the settings.</summary>
public class LanguageTile : UIScrollableItem
{
    [Element("languageItemButton")] protected UIButton _langButton;
    [Element("languageItemButton.tfLanguage")] protected TextField _tfName;
    [Element("languageItemButton.ContainerIcon")] protected DisplayObjectContainer _containerLangIcon;
    [Element("languageItemButton.CheckIcon")] protected Image _checkIcon;

    protected Action<string>? _callback;
    protected string _languageKey = "";

    public LanguageTile() => useLayout(getTemplateName());

    public virtual string getTemplateName() => "languageItem.json";
    public override float getGridPaddingY() => 3;

    /// <param name="callback">Gets the code of the language that the player chooses.</param>
    public virtual void setContent(string languageKey, string label, Action<string> callback)
    {
        (_languageKey, _callback) = (languageKey, callback);
        _tfName.text = label;
        checkIcon(false);
        SettingsDialog.showFlag(_containerLangIcon, languageKey, _atlases!);
        _langButton.addEventListener(Event.TRIGGERED, onClick);
    }

    public virtual void onClick(Event @event)
    {
        checkIcon(true);
        _callback?.Invoke(_languageKey);
    }

    public virtual void checkIcon(bool visible) => _checkIcon.visible = visible;
}
