using pellatrove.game.requirements;
using pellatrove.ui.field.quorlinImp;

namespace pellatrove.game.fuuu;

/// <summary>How much of a goal was left, and its icon.</summary>
public class FuuuLeftData(LevelRequirement requirement, int count)
{
    public string id { get; } = RequirementsIconsHelper.getNameFromRequirement(requirement);
    public int count { get; } = count;
}
