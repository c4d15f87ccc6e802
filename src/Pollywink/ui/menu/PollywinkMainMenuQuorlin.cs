using pellatrove.ui;
using pellatrove.ui.constructor.data;
using pellatrove.ui.menu;
using pollywink.location;
using quorlin.events;

namespace pollywink.ui.menu;

/// <summary>This game's first screen.</summary>
public class PollywinkMainMenuQuorlin : MainMenuQuorlin
{
    public const string TEMPLATE_LANDSCAPE = "StartMenu_landscape.json";
    public const string TEMPLATE_PORTRAIT = "StartMenu_portrait.json";

    protected TemplateData? _templateLandscape, _templatePortrait;

    public override void setTemplates()
    {
        _templateLandscape = UITemplateManager.screenTemplate(TEMPLATE_LANDSCAPE);
        _templatePortrait = UITemplateManager.screenTemplate(TEMPLATE_PORTRAIT);
    }

    public override TemplateData? getTemplateSocialLandscape() => _templateLandscape;
    public override TemplateData? getTemplateSocialPortrait() => _templatePortrait;

    public override void onPlayClick(Event? @event) => Journey.goOn();
}
