using pellatrove.dataSourcesObjs;

namespace pellatrove;

/// <summary>What the board of a level is built from.</summary>
[NotBuiltYet]
public class FieldBuilderDO
{
    public BalanceDataSource balanceData = new();
    public bool randomizeColor;
    public int loseStreak;
    public int indexByBoosters;
    public bool allowSimplification;
    public int uniqueStonePercent;
    public bool fallingUniqueStones;
}
