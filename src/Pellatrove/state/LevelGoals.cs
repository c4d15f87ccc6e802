using pellatrove.game;
using pellatrove.game.requirements;

namespace pellatrove.state;

/// <summary>Sorts what a level requires into its limit of moves, its score and its goals.</summary>
public static class LevelGoals
{
    /// <summary>The types of the goals that the player sees on a panel, and by which a move is judged.</summary>
    static readonly HashSet<string?> GOALS =
    [
        RequirementTypes.BLOCKER, RequirementTypes.BONUS, RequirementTypes.BONUS_BONUS, RequirementTypes.BOSS_AI,
        RequirementTypes.BOSS_FIGHT, RequirementTypes.CELL_COLOR, RequirementTypes.COLUMN, RequirementTypes.FISH,
        RequirementTypes.FLOWER, RequirementTypes.ICE, RequirementTypes.INK_ELEMENT, RequirementTypes.MARK,
        RequirementTypes.MILK, RequirementTypes.MOTION_BY_TYPE, RequirementTypes.POSTER, RequirementTypes.PUDDLE,
        RequirementTypes.RUNE, RequirementTypes.STONE, RequirementTypes.WATER,
    ];

    /// <summary>Tells the board of a level how many moves there are and which goals to watch, and answers these.</summary>
    public static List<LevelRequirement> apply(List<LevelRequirement> requirements, GameField field)
    {
        var counter = field.getCounter();
        foreach (var requirement in requirements)
        {
            if (requirement.getType() != RequirementTypes.MOVES) continue;
            counter.setCounterValue(LevelCounter.HAS_MOVES, requirement.getCount());
            counter.mode = LevelCounter.MODE_MOVES;
        }
        var goals = requirements.FindAll(static requirement => GOALS.Contains(requirement.getType()));
        field.setRequirements(goals);
        return goals;
    }
}
