using pellatrove.ui.constructor.elements;

namespace pellatrove.windows;

/// <summary>The settings during a level, from which the player can also leave it.</summary>
public class SettingsDialogSmall : SettingsDialog
{
    public const string TEMPLATE_NAME_SMALL_MOBILE = "settingDialogSmall_mob.json";

    public override string getTemplateMobileName() => TEMPLATE_NAME_SMALL_MOBILE;

    public override void onUIInitialized()
    {
        var place = _buttonSupport?.x;
        base.onUIInitialized();
        if (place is { } x) _buttonSupport!.setPosition(x, _buttonSupport.y);
        _buttonExit.visible = true;
    }

    protected override void fillPlace(UIButton help) => _buttonExit.setPosition((_buttonExit.x + help.x) / 2, _buttonExit.y);

    public override void onLangChanged()
    {
        base.onLangChanged();
        setLabels();
    }
}
