using pellatrove.ui.constructor.data;
using pellatrove.ui.menu;

namespace quenby.ui.menu;

/// <summary>What lies above the map.</summary>
[NotBuiltYet]
public class QuenbyMapMenu : MapMenuQuorlin
{
    public override TemplateData? getTemplateSocialLandscape() => null;
}
