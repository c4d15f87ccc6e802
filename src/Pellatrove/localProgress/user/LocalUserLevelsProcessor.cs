using dorrel.console;
using pellatrove.domain;
using pellatrove.domain.answers;
using pellatrove.location;
using pellatrove.misc;
using vantex.errors;
using static pellatrove.localProgress.user.LocalRecords;

namespace pellatrove.localProgress.user;

/// <summary>The player's levels in the game's own copy of the player.</summary>
public class LocalUserLevelsProcessor(LocalUserDataProcessor dataProcessor)
{
    readonly LocalRecords _levels = new("level");

    public virtual void setLevels(List<object?>? levels)
    {
        Cc.log("LocalUserLevelsProcessor :: setLevels : count(levels) == ", levels?.Count ?? -1);
        _levels.items = levels;
    }

    public virtual void setLevelsIfEmpty(List<object?>? levels)
    {
        if (_levels.items == null) setLevels(levels);
    }

    public virtual void updateFromResponse(ValueMap updatedData)
    {
        foreach (var key in new[] { "openedLv", "openedBonusLv", "ended" })
            if (updatedData.part(key) is { } level) updateLevelFromResponse(level);
        foreach (var level in updatedData.parts("levels")) updateLevelFromResponse(level);
    }

    public virtual void updateLevelFromResponse(ValueMap updatedLevel)
    {
        _levels.put(updatedLevel);
        dataProcessor.levelsChanged = true;
    }

    public virtual int getStarsFromTo(int from, int to)
    {
        var stars = 0;
        for (var level = from; level <= to; level++) stars += findLevel(level)?.integer("star") ?? 0;
        return stars;
    }

    public virtual void incrementLevelTries(int lv)
    {
        if (findLevel(lv) is { } level) level["attempts"] = level.integer("attempts") + 1;
        else createLevel(lv);
        dataProcessor.levelsChanged = true;
    }

    /// <summary>How much boosters have made the level easier.</summary>
    public virtual void setIndexByBoosters(int lv, int index)
    {
        if (findLevel(lv) is not { } level) return;
        level["indexByBoosters"] = index;
        level[NEED_SYNC] = true;
        dataProcessor.levelsChanged = true;
    }

    /// <summary>Writes down how a level ended, and answers its record.</summary>
    public virtual ValueMap updateLevelParams(int lv, bool completed, int scores, int star)
    {
        var level = findLevel(lv) ?? throw new Error("No level found!");
        if (completed) level["completed"] = level.integer("completed") + 1;
        else if (level.integer("completed") == 0) level["loseStreak"] = level.integer("loseStreak") + 1;

        level["scores"] = int.Max(scores, level.integer("scores"));
        level["star"] = int.Max(star, level.integer("star"));
        level["updated"] = UserLocalTimestamp.getMysqlDateTimeFromTimestamp(-1);
        level[NEED_SYNC] = true;
        dataProcessor.levelsChanged = true;
        return level;
    }

    public virtual ValueMap openNextLevel(int curLv) => createLevel(curLv + 1);

    /// <summary>The record of a level, a new one if there is none.</summary>
    public virtual ValueMap createLevel(int lv)
    {
        if (findLevel(lv) is { } known) return known;

        var level = new ValueMap
        {
            ["loseStreak"] = 0,
            ["level"] = lv,
            ["indexByBoosters"] = -1,
            ["rewards"] = null,
            ["attempts"] = 0,
            ["bonus"] = lv > LocationManager.MAX_LINEAR_LEVELS,
            ["completed"] = 0,
            ["scores"] = 0,
            ["updated"] = "",
            ["added"] = "",
            ["star"] = 0,
        };
        UserLocalTimestamp.updateLevelAdded(level, -1);
        _levels.add(level);
        dataProcessor.levelsChanged = true;
        return level;
    }

    public virtual ValueMap? findLevel(int lv) => _levels.find(lv);

    public virtual void makeAllLevelsSynced()
    {
        if (_levels.items == null) Cc.error("LocalUserLevelsProcessor :: makeAllLevelsSynced : _levels is not initialized!");
        _levels.makeSynced();
    }
}
