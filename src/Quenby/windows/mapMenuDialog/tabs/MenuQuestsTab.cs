using pellatrove.ui.constructor.data;

namespace quenby.windows.mapMenuDialog.tabs;

/// <summary>The page of errands. There are none yet, and its button can't be pressed.</summary>
public class MenuQuestsTab : BaseMenuTab
{
    public MenuQuestsTab() => onResize(null);

    public override TemplateData? getTemplateSocialLandscape() => layout("SettingsBlock_social.json");
    public override TemplateData? getTemplateMobilePortrait() => layout("SettingsBlock_mob_portrait.json");
    public override TemplateData? getTemplateMobileLandscape() => layout("SettingsBlock_mob_landscape.json");
}
