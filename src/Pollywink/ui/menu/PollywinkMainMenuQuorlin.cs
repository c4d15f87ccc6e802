using pellatrove.location;
using pellatrove.state;
using pellatrove.ui;
using pellatrove.ui.constructor.data;
using pellatrove.ui.menu;
using quorlin.events;

namespace pollywink.ui.menu;

/// <summary>This game's first screen. New players begin at the tree of cats.</summary>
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

    public override void onPlayClick(Event? @event)
    {
        var (states, user) = (_repository.stateManager, _repository.user);
        if (user.findLastLevel() == 1)
            states.manualStateRequest(GameState.TUTORIAL_TREE);
        else if (user.findLastOpenedLocation(false, true) is var location && LocationManager.isLocationExist(location))
            states.manualStateRequest(GameState.MAP_STATE, new GameStateData { location = LocationManager.getLocationById(location) });
        else
            states.manualStateRequest(GameState.TREE_STATE);
    }
}
