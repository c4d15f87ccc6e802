using pellatrove.game;
using pellatrove.misc;
using pellatrove.misc.sort;

namespace pellatrove.dataSourcesObjs;

/// <summary>How often ghosts come to the level, how many, and what they go for.</summary>
public class GhostDataSource
{
    public int period;
    public int onFieldCount;
    public int levelCount;
    public List<GhostTargetConfig> targets;

    /// <param name="targets">The numbers of the targets, separated by commas.</param>
    public GhostDataSource(int period, int onFieldCount, int levelCount, string? targets)
    {
        this.period = period;
        this.onFieldCount = onFieldCount;
        this.levelCount = levelCount;
        this.targets = deserializeTargets(targets);
    }

    /// <summary>The targets by number. Numbers that stand for none are left out.</summary>
    public virtual List<GhostTargetConfig> deserializeTargets(string? text)
    {
        if (string.IsNullOrEmpty(text)) return [];

        var ids = text.Split(',').Select(ValueForm.leadingInteger);
        var found = ids.Select(GhostTargetConfig.getByID).OfType<GhostTargetConfig>().ToList();
        ArrayUtils.sortArray(found, new GhostDataTargetsSorter());
        return found;
    }
}
