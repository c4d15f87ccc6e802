using injection;
using pellatrove.dataSourcesObjs;
using pellatrove.game;
using pellatrove.game.camera;
using pellatrove.game.headless;
using pellatrove.game.requirements;

namespace pellatrove.location;

/// <summary>Refuses levels that can be read, but not played.</summary>
public static class LevelCheck
{
    /// <summary>Far more than any level needs. Beyond, single frames would take seconds.</summary>
    const int MOST_CELLS = 2_500, MOST_SHOWN_CELLS = 400, MOST_MOVES = 1_000;

    /// <param name="file">The name for the error.</param>
    /// <param name="application">With it, the level's board is built once, unseen.</param>
    public static void require(string file, DataSources level, IContext? application = null)
    {
        if (fault(level) is { } reason) throw new LevelFileException(file, reason);
        if (application == null) return;

        LevelFileException.naming(file, () =>
        {
            BoardTrial.run(application, level);
            return level;
        });
    }

    /// <summary>What keeps a level from being played, none when nothing does.</summary>
    public static string? fault(DataSources level)
    {
        var size = level.levelSize;
        if (!isPossible(size.width, size.height, MOST_CELLS)) return $"a board can't have {size.width} by {size.height} cells";
        if (!isPossible(size.activeWidth, size.activeHeight, MOST_SHOWN_CELLS))
            return $"a board can't show {size.activeWidth} by {size.activeHeight} cells";
        if (level.requirements.Find(static goal => !RequirementTypes.TYPES.Contains(goal.getType() ?? "")) is { } unknown)
            return $"there are no goals of the type \"{unknown.getType()}\"";
        if (!level.requirements.Exists(goal => goal.getType() == RequirementTypes.MOVES && goal.count > 0))
            return "it has no goal \"moves\", which says how many there are";
        if (level.requirements.Find(static goal => goal.getType() == RequirementTypes.MOVES && goal.count > MOST_MOVES) is { } endless)
            return $"a level can't have {endless.count} moves";
        if (level.cameras.list.Find(place => !isOnBoard(place, size)) is { } lost)
            return FormattableString.Invariant($"the window can't go to {lost.posX}, {lost.posY}, where the board has no cell");
        return rules(level.balanceData).FirstOrDefault(isOfNoKind) is { } misspelt
            ? $"there are no stones of the kind \"{misspelt.unknownType}\""
            : null;
    }

    static bool isPossible(int width, int height, int most) => width > 0 && height > 0 && (long)width * height <= most;

    static bool isOnBoard(CameraItem place, LevelSizeDataSource size) =>
        place.posX >= 0 && place.posX < size.width && place.posY >= 0 && place.posY < size.height;

    /// <summary>An effect may make the stone what it is.</summary>
    static bool isOfNoKind(ParsedStoneDataSource rule) =>
        rule.unknownType != null && (rule.effect ?? StoneEffect.NONE) == StoneEffect.NONE;

    /// <summary>The rules of the whole board, of the window's places and of single cells.</summary>
    static IEnumerable<ParsedStoneDataSource> rules(BalanceDataSource balance) =>
        balance.stones.children.Concat(balance.runes.children)
            .Concat((balance.stonesOnCameras ?? []).SelectMany(place => place.stones.children))
            .Concat(balance.specialArrows.Values.SelectMany(rules));
}
