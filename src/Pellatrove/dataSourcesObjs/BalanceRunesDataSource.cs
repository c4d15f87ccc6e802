namespace pellatrove.dataSourcesObjs;

/// <summary>The rune rules of a level or an arrow.</summary>
public class BalanceRunesDataSource
{
    /// <summary>How many runes may be on the board at once, 0 for any number.</summary>
    public int runeOnField;

    public List<ParsedStoneDataSource> children = [];
}
