using pellatrove.game.requirements;

namespace pellatrove.ui.field.quorlinImp;

/// <summary>Names the icons of goals.</summary>
[NotBuiltYet]
public static class RequirementsIconsHelper
{
    public static string getName(string? reqType, string name) => $"{reqType}_{name}";

    public static string getNameFromRequirement(LevelRequirement requirement) =>
        getName(requirement.getType(), requirement.getStone() ?? requirement.getSubType() ?? "");
}
