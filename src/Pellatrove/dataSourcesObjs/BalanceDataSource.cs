using pellatrove.domain;

namespace pellatrove.dataSourcesObjs;

/// <summary>Which stones a level brings, how often and where.</summary>
public class BalanceDataSource
{
    public bool allowSimplification;

    /// <summary>The balances of single drop arrows, by a key that ends in the place of the arrow.</summary>
    public Dictionary<string, BalanceDataSource> specialArrows = [];

    public BalanceStonesDataSource stones = new();
    public List<BalanceStonesOnCameraDataSource>? stonesOnCameras;
    public BalanceDropStonesDataSource dropStones = new();

    /// <summary>The steps in which the level gets easier.</summary>
    public List<EaseData> eases = [];

    public BalanceRunesDataSource runes = new();

    public virtual void deleteAllSpecialArrows() => specialArrows = [];

    public virtual void deleteSpecialArrowByKey(string arrowKey) => specialArrows.Remove(arrowKey);
}
