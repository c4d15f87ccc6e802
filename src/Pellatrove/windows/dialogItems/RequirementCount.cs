using dorrel.console;
using pellatrove.ui;
using pellatrove.ui.field.quorlinImp;

namespace pellatrove.windows.dialogItems;

/// <summary>A goal that the player has missed, and by how much.</summary>
public class RequirementCount : ItemCount
{
    /// <param name="iconName">A key of <see cref="RequirementsIconsHelper"/>.</param>
    public override void updateIcon(string iconName)
    {
        var atlas = AtlasManager.uiAtlases;
        var texture = atlas.getTexture(RequirementsIconsHelper.getIconByName(iconName), true);
        if (texture == null) Cc.error("Requirement icon not found name = " + iconName);
        showIcon(texture ?? atlas.getTexture(RequirementsIconsHelper.DEFAULT_ICON));
    }
}
