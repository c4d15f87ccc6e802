namespace pellatrove.game.requirements.checkers;

/// <summary>Judges goals by one count, which has to reach that of the goal.</summary>
public abstract class CounterChecker(string requirementType) : IRequirementChecker
{
    public string requirementType { get; } = requirementType;

    /// <summary>The counter of a goal, if it has one: that of its subtype, or else of its type.</summary>
    protected virtual string? counterKey(LevelRequirement requirement) => subType(requirement) is "" ? requirementType : subType(requirement);

    public virtual bool isComplete(LevelRequirement requirement, LevelCounter counter, bool? forModeTrigger = null) =>
        count(requirement, counter) >= requirement.getCount();

    public virtual double progress(LevelRequirement requirement, LevelCounter counter) =>
        Math.Min(share(count(requirement, counter), requirement), 1);

    public virtual string? subType(LevelRequirement requirement) => "";

    public virtual bool isStoneGoal(LevelRequirement requirement, GameField field, GameStone stone) => false;

    public virtual bool goalCounterKey(LevelRequirement requirement, string key) => key == counterKey(requirement);

    public virtual int count(LevelRequirement requirement, LevelCounter counter) =>
        counterKey(requirement) is { } key ? counter.getValue(key) : 0;

    public virtual void reset()
    {
    }

    /// <summary>The part that a number is of the goal's count; a goal that wants nothing is reached.</summary>
    protected static double share(int number, LevelRequirement requirement) =>
        requirement.getCount() < 1 ? 1 : (double)number / requirement.getCount();

    protected static GameCell? cellOf(GameStone stone, GameField field) => field.getCell(stone.posX, stone.posY);
}
