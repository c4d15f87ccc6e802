using pellatrove.game.controllers;
using pellatrove.game.requirements;
using pellatrove.game.selector;
using pellatrove.game.unitTest.behaviorPatterns.typeCheckers;

namespace pellatrove.game.unitTest.behaviorPatterns;

/// <summary>What the goals want of the board, for all checkers of the move analyser.</summary>
public class GoalPriorityUtils(
    GameField field, LevelCompleteController completeController, LevelCounter counter, LevelCounter counterCopy,
    BonusCollector bonusCollector)
{
    public const int GOAL_STONE_PRIORITY = 3;
    public const int BONUS_BONUS_PRIORITY = 10;
    public const int BONUS_PRIORITY = 5;

    /// <summary>A stone that can't be moved is worth the less the more hits it takes, and nothing from this level.</summary>
    public const int MAX_BARRIER_LEVEL = 20;

    protected readonly IRequirementChecker? _bonusBonusChecker = completeController.findChecker(RequirementTypes.BONUS_BONUS);

    List<LevelRequirement> _requirements = [];

    /// <summary>The stones that the goals wanted when the analysis began, by their cells.</summary>
    public virtual Dictionary<GameCell, GameStone> goalCells { get; } = [];

    /// <summary>Cells that a stone which the goals want is going to pass: 2 on its way, 1 beside it.</summary>
    public virtual Dictionary<GameCell, int> specialDropCells { get; } = [];

    /// <summary>The paints of which the goals still want more cells; none when they are about other things.</summary>
    public virtual List<CellColor>? paints { get; private set; }

    public virtual List<LevelRequirement> requirements
    {
        set
        {
            _requirements = value;
            var goals = value.FindAll(static goal => goal.getType() == RequirementTypes.CELL_COLOR);
            paints = goals.Count == 0 ? null
                : [.. goals.Where(goal => completeController.getCount(goal, counter) < goal.getCount())
                    .Select(static goal => CellColor.getColor(goal.getSubType())).OfType<CellColor>()];
        }
    }

    // Stones

    /// <summary>Whether a goal wants the stone.</summary>
    public virtual bool checkGoal(GameStone stone)
    {
        foreach (var goal in _requirements)
            if (completeController.isStoneGoal(goal, stone)) return true;
        return false;
    }

    /// <summary>The same during a trial: in the place of a wanted stone, no other one counts.</summary>
    public virtual bool checkStone(GameStone stone) =>
        field.getCell(stone.posX, stone.posY) is { } cell && goalCells.TryGetValue(cell, out var wanted)
            ? wanted == stone
            : checkGoal(stone);

    public virtual int stonePriority(GameStone stone)
    {
        if (!checkStone(stone)) return 0;
        return stone.isMovable() ? GOAL_STONE_PRIORITY : (int)Math.Ceiling((MAX_BARRIER_LEVEL - stone.getTotalLevel()) * 0.25);
    }

    public virtual int specialDrop(GameStone stone) =>
        field.getCell(stone.posX, stone.posY) is { } cell ? specialDropCells.GetValueOrDefault(cell) : 0;

    // Moves

    /// <summary>What a tried move is worth by the stones that it destroyed and the bonus that it made.</summary>
    public int getPriority(Combination combination)
    {
        var priority = stonePriority(combination.stone);
        foreach (var stone in combination.stones) priority += stonePriority(stone);
        if (combination.isSuper) priority += BONUS_PRIORITY;
        var bonus = bonusCollector.getBonus(combination);
        if (bonus != StoneEffect.NONE)
            priority += StoneEffect.NONE.combinationPriority - bonus.combinationPriority + BONUS_PRIORITY;
        return priority;
    }

    /// <summary>What it adds that bonus stones take part.</summary>
    public static int bonusPriority(Combination combination) =>
        combination.stones.Exists(static stone => StoneEffect.isBonus(stone.effect)) ? BONUS_PRIORITY : 0;

    /// <summary>What the place of a move is worth: the more, the nearer it is to a stone that a goal wants.</summary>
    public int placePriority(Combination combination)
    {
        var stones = field.selectStones(StoneSelector.ALL, SelectType.ACTIVE_FIELD);
        int? distance = null;
        foreach (var stone in stones)
            if (checkStone(stone)) distance = Math.Min(distance ?? int.MaxValue, TypeCombinationChecker.getDistance(stone, combination));
        return field.height + stones.Count - (distance ?? field.height);
    }

    /// <summary>Whether two bonus stones meet as a goal wants it. Raises the priority then.</summary>
    public virtual bool bonusBonus(Combination combination)
    {
        if (_bonusBonusChecker == null || combination.subType == null) return false;
        foreach (var goal in _requirements)
        {
            if (goal.getType() != _bonusBonusChecker.requirementType || goal.getSubType() != combination.subType
                || completeController.isRequirementComplete(goal))
                continue;
            combination.priority += BONUS_BONUS_PRIORITY;
            return true;
        }
        return false;
    }

    // Counts

    /// <summary>A count of the level as the tried move has left it.</summary>
    public virtual int getValue(string key) => counter.getValue(key);

    /// <summary>The same before the move.</summary>
    public virtual int getCopyValue(string key) => counterCopy.getValue(key);
}
