using pellatrove.location;
using pellatrove.misc;

namespace pellatrove.domain.scenarios;

/// <summary>The story that the levels tell.</summary>
public class ScenarioProcessor
{
    public const string LEVEL_COMPLETED_TRIGGER = "level_complete";
    public const string LEVEL_SELECT_TRIGGER = "level_start";

    protected List<string> _triggers = [LEVEL_COMPLETED_TRIGGER, LEVEL_SELECT_TRIGGER];
    protected Dictionary<string, StorylineItem> _processTrigger = [];

    /// <summary>The items that have been asked for, by location.</summary>
    protected Dictionary<int, List<StorylineItem>> _locationsScenarios = [];

    public ScenarioProcessor(List<object?>? data = null)
    {
        if (data != null) parseData(data);
    }

    public static string getTriggerKey(string? trigger, int level) => $"{trigger}_{TextForm.of(level)}";

    /// <summary>A later item takes the place of an earlier one at the same point of the game.</summary>
    public virtual void parseData(List<object?> data)
    {
        foreach (var element in data)
        {
            var item = new StorylineItem();
            item.parse(ConfigValues.record(element));
            _processTrigger[getTriggerKey(item.trigger, item.level)] = item;
        }
    }

    public virtual StorylineItem? processTrigger(string key) => _processTrigger.GetValueOrDefault(key);

    public virtual StorylineItem? getLevelSelectScenario(int lvl) => processTrigger(getTriggerKey(LEVEL_SELECT_TRIGGER, lvl));

    public virtual StorylineItem? getLevelCompleteScenario(int lvl) => processTrigger(getTriggerKey(LEVEL_COMPLETED_TRIGGER, lvl));

    /// <summary>All that is told at a location, level by level; none when nothing is.</summary>
    public virtual List<StorylineItem>? getStoryLine(int location)
    {
        if (_locationsScenarios.TryGetValue(location, out var known)) return known;

        var data = LocationManager.getLocationById(location);
        List<StorylineItem> found = [];
        for (var level = data.levelBegin; level <= data.levelEnd; level++)
            found.AddRange(_triggers.Select(trigger => processTrigger(getTriggerKey(trigger, level))).OfType<StorylineItem>());
        return found.Count == 0 ? null : _locationsScenarios[location] = found;
    }
}
