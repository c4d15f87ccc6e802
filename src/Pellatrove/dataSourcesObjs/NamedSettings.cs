/*
 * Turns a setting's name into an assignment to the matching field, so that StoneRules can pass on
 * whatever keys a level holds and log those for which false comes back. Names must match in case,
 * and a false result leaves the object unchanged.
 */
namespace pellatrove.dataSourcesObjs;

/// <summary>Sets numbers and flags by the names that level files use. An integer is rounded, halves to the even one.</summary>
static class NamedSettings
{
    /// <returns>False when the rule has no such setting.</returns>
    public static bool set(this ParsedStoneDataSource rule, string name, double value)
    {
        switch (name)
        {
            // Keeps its fraction, unlike the whole numbers below, where 2.5 becomes 2 and 3.5
            // becomes 4. Those throw an OverflowException for NaN or a value beyond the range of
            // int; StoneRules turns NaN into 0 beforehand.
            case "percent": rule.percent = value; break;
            case "period": rule.period = Convert.ToInt32(value); break;
            case "minimum": rule.minimum = Convert.ToInt32(value); break;
            case "onField": rule.onField = Convert.ToInt32(value); break;
            case "count": rule.count = Convert.ToInt32(value); break;
            case "level": rule.level = Convert.ToInt32(value); break;
            case "startFall": rule.startFall = Convert.ToInt32(value); break;
            // For a flag, any value but 0 counts as true, 0.5 and -1 included.
            case "isPeriod": rule.isPeriod = value != 0; break;
            case "isCollectPeriod": rule.isCollectPeriod = value != 0; break;
            case "isGlobalPeriod": rule.isGlobalPeriod = value != 0; break;
            case "bonusStateOnly": rule.bonusStateOnly = value != 0; break;
            case "displayArt": rule.displayArt = value != 0; break;
            // StoneRules.read overwrites this with the kind's regular flag unless the level gives
            // a real bool, so a 1 set here does not last.
            case "onStart": rule.onStart = value != 0; break;
            case "minMaxAllField": rule.minMaxAllField = value != 0; break;
            default: return false;
        }
        return true;
    }

    /// <returns>False when the stones have no such setting.</returns>
    public static bool set(this BalanceStonesDataSource stones, string name, double value)
    {
        switch (name)
        {
            case "random": stones.random = Convert.ToInt32(value); break;
            case "uniqueStonePercent": stones.uniqueStonePercent = value; break;
            case "weighted": stones.weighted = value != 0; break;
            case "fallingUniqueStones": stones.fallingUniqueStones = value != 0; break;
            case "fallingStart": stones.fallingStart = value != 0; break;
            default: return false;
        }
        return true;
    }
}
