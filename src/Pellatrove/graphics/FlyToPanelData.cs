using pellatrove.game;
using pellatrove.game.requirements;

namespace pellatrove.graphics;

/// <summary>An item of a goal that flies from its stone to the panel of goals.</summary>
public class FlyToPanelData(GameStone? stone, LevelRequirement? requirement, StoneType? flowerType, string? requirementType)
{
    public LevelRequirement? requirement { get; set; } = requirement;
    public string requirementType { get; } = requirementType ?? "";

    /// <summary>The bonus into which the stone has slid, if any. The item flies from there.</summary>
    public GameStone? bonus { get; set; }

    /// <summary>Seconds until it takes off.</summary>
    public float delay { get; set; }

    public virtual GameStone? getStone() => stone;
    public virtual StoneType? getFlowerType() => flowerType;
}
