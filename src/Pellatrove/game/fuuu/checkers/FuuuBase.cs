using pellatrove.game.requirements;
using pellatrove.game.selector;

namespace pellatrove.game.fuuu.checkers;

/// <summary>Judges goals of one kind: they were nearly reached when little enough was left of them together.</summary>
/// <param name="field">The board as it was left.</param>
/// <param name="requirement">The first of the goals.</param>
/// <param name="counter">The counts of the level.</param>
/// <param name="most">So much may be left.</param>
/// <param name="least">So much must be left.</param>
/// <param name="isSubType">The goals are counted by their subtypes, not by their stones or types.</param>
public abstract class FuuuBase(
    GameField field, LevelRequirement requirement, LevelCounter counter, int most, int least = 0, bool isSubType = false)
    : IFuuu
{
    protected readonly GameField _field = field;
    protected readonly LevelCounter _counter = counter;
    protected readonly List<LevelRequirement> _requirements = [requirement];

    public IReadOnlyList<LevelRequirement> requirements => _requirements;

    public virtual void add(LevelRequirement requirement) => _requirements.Add(requirement);

    public virtual bool isFuuu() => checkFuuu(least, most);

    public virtual bool checkFuuu(int begin, int end) => begin <= count && count <= end;

    /// <summary>What to show of a single goal.</summary>
    public virtual FuuuLeftData left() => getLeftData();

    /// <param name="requirement">Gives the icon. Without one, the first goal does.</param>
    public virtual FuuuLeftData getLeftData(LevelRequirement? requirement = null) => new(requirement ?? _requirements[0], countByRequirements);

    /// <summary>What to show of the goals: the player must see which of them was missed.</summary>
    public virtual List<FuuuLeftData> leftBySubTypes() =>
        _requirements.Count == 1 ? [left()] : _requirements.ConvertAll(goal => new FuuuLeftData(goal, getCountType(goal)));

    /// <summary>What was left to do: items, or hits on them.</summary>
    public virtual int count => countByRequirements;

    /// <summary>The items that were left.</summary>
    public virtual int countByRequirements => _requirements.Sum(getCountType);

    /// <summary>The items that were left of one goal.</summary>
    public virtual int getCountType(LevelRequirement requirement) => Math.Max(requirement.getCount() - reached(requirement), 0);

    protected virtual int reached(LevelRequirement requirement) =>
        (isSubType ? requirement.getSubType() : requirement.getStone() ?? requirement.getType()) is { } key
            ? _counter.getValue(key)
            : 0;

    protected int stonesLeft(IStoneSelector selector) => _field.selectStones(selector, SelectType.ALL_FIELD).Count;

    /// <summary>The hits for the items that were left, if the player takes the weakest.</summary>
    /// <param name="levelName">A word of <see cref="LevelType"/>.</param>
    protected int getCountByLevel(IStoneSelector selector, string levelName) =>
        weakest(_field.selectStones(selector, SelectType.ALL_FIELD).Select(stone => getStoneLevel(stone, levelName)));

    /// <summary>The same for the cells under the stones.</summary>
    protected int getCountByCellLevel(IStoneSelector selector, string levelName) =>
        weakest(_field.selectStones(selector, SelectType.ALL_FIELD)
            .Select(stone => getCellLevel(_field.getCell(stone.posX, stone.posY)!, levelName)));

    static int getStoneLevel(GameStone stone, string name) => name switch
    {
        LevelType.STONE_LEVEL => stone.level,
        LevelType.STONE_AMBER_LEVEL => stone.amberLevel,
        LevelType.STONE_INK_ELEMENT_LEVEL => stone.inkElementLevel,
        LevelType.STONE_NET_LEVEL => stone.netLevel,
        LevelType.STONE_SAND_LEVEL => stone.sandLevel,
        _ => 0,
    };

    static int getCellLevel(GameCell cell, string name) => name switch
    {
        LevelType.CELL_ICE_LEVEL => cell.iceLevel,
        LevelType.CELL_INK_LEVEL => cell.inkLevel,
        _ => 0,
    };

    int weakest(IEnumerable<int> levels) => levels.Order().Take(Math.Max(countByRequirements, 1)).Sum();
}
