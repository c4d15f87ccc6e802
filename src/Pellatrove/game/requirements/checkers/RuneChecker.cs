using pellatrove.game.selector;

namespace pellatrove.game.requirements.checkers;

/// <summary>Runes to drop out of the board. The goal wants whatever lies in their way.</summary>
public class RuneChecker() : CounterChecker(RequirementTypes.RUNE)
{
    /// <summary>The length of a way, the rune included.</summary>
    public const int STONES_TO_CHECK = 18;

    /// <summary>The stones on the ways of this move, by the names of the runes.</summary>
    protected Dictionary<string, HashSet<GameStone>>? _stones;

    public override string? subType(LevelRequirement requirement) => requirement.getStone();

    public override bool isStoneGoal(LevelRequirement requirement, GameField field, GameStone stone)
    {
        if (requirement.getType() != RequirementTypes.RUNE || requirement.getStone() is not { } rune) return false;
        if (stone.getStoneType().name == rune) return true;

        _stones ??= [];
        if (!_stones.TryGetValue(rune, out var ways)) _stones[rune] = ways = findWays(StoneType.getStoneType(rune), field);
        return ways.Contains(stone);
    }

    public override void reset() => _stones = null;

    static HashSet<GameStone> findWays(StoneType kind, GameField field)
    {
        var ways = new HashSet<GameStone>();
        foreach (var rune in field.selectStones(new BY_STONE_TYPE_NO_BLOCKERS(kind), SelectType.ACTIVE_FIELD))
            addWay(rune, field, ways);
        return ways;
    }

    /// <summary>Follows the directions of fall, straight on over holes, to the edge of the window.</summary>
    static void addWay(GameStone rune, GameField field, HashSet<GameStone> ways)
    {
        var (x, y) = (rune.posX, rune.posY);
        var direction = Direction.BOTTOM;
        for (var step = 0; step < STONES_TO_CHECK && field.activeArea.contains(x, y); step++)
        {
            if (field.getStone(x, y) is { } stone)
            {
                ways.Add(stone);
                direction = field.getCell(x, y)!.getDirection();
            }
            (x, y) = (x + direction.x, y + direction.y);
        }
    }
}
