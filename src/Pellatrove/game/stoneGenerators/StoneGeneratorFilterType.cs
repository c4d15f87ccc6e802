namespace pellatrove.game.stoneGenerators;

/// <summary>A kind of stone that must not come to a place, because its neighbours would match with it.</summary>
public class StoneGeneratorFilterType(StoneType pStoneType, int pLevel)
{
    public StoneType stoneType = pStoneType;
    public int level = pLevel;

    /// <summary>Whether a rule drops such stones. The level counts for colours only as far as they have one.</summary>
    public bool check(StoneGeneratorItemConfig config) =>
        config.stoneType == stoneType && (stoneType.regular || config.level == level);
}
