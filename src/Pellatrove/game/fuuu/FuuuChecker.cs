using injection;
using pellatrove.game.controllers;
using pellatrove.game.fuuu.checkers;
using pellatrove.game.requirements;

namespace pellatrove.game.fuuu;

/// <summary>Tells whether a lost level was nearly won, and what was left to do.</summary>
public class FuuuChecker(List<LevelRequirement> requirements, GameField field) : IFuuu
{
    [Injected] protected LevelCounter _counter;
    [Injected] protected PosterController _posterController;
    [Injected] protected LevelCompleteController _goals;

    /// <summary>Goals of one kind share a checker, which judges them by their sum.</summary>
    protected readonly List<FuuuBase> _checkers = [];

    [AfterInjection]
    public virtual void initialise() => requirements.ForEach(add);

    /// <summary>Whether all goals were nearly reached. In a boss fight, the boss alone decides.</summary>
    public virtual bool isFuuu() =>
        _checkers.Find(static checker => checker is FuuuBossFight)?.isFuuu()
        ?? _checkers.TrueForAll(checker => isReached(checker) || checker.isFuuu());

    /// <summary>What was left of the goals that were nearly reached.</summary>
    public virtual List<FuuuLeftData> fuuuList() =>
    [
        .. _checkers.Where(checker => !isReached(checker) && checker.isFuuu())
            .SelectMany(static checker => checker.leftBySubTypes()).Where(static left => left.count > 0),
    ];

    /// <summary>Several goals have several things left: <see cref="fuuuList"/> names them.</summary>
    public virtual FuuuLeftData? left() => null;

    public virtual void add(LevelRequirement goal)
    {
        switch (goal.getType())
        {
            case RequirementTypes.POSTER:
                _checkers.Add(new FuuuPoster(field, goal, _counter, _posterController));
                judgeCovering(goal);
                break;
            case RequirementTypes.BLOCKER: judgeCovering(goal); break;
            case RequirementTypes.MILK: judgeMilk(goal); break;
            case RequirementTypes.STONE: judgeStone(goal); break;
            case RequirementTypes.BONUS: updateOrCreate<FuuuBonus>(goal); break;
            case RequirementTypes.BONUS_BONUS: updateOrCreate<FuuuBonusBonus>(goal); break;
            case RequirementTypes.BOSS_FIGHT: updateOrCreate<FuuuBossFight>(goal); break;
            case RequirementTypes.CELL_COLOR: updateOrCreate<FuuuCellColor>(goal); break;
            case RequirementTypes.FLOWER: updateOrCreate<FuuuFlower>(goal); break;
            case RequirementTypes.MOTION_BY_TYPE: updateOrCreate<FuuuMotionSub>(goal); break;
            case RequirementTypes.RUNE: updateOrCreate<FuuuRune>(goal); break;
            case RequirementTypes.COLUMN: create<FuuuColumn>(goal); break;
            case RequirementTypes.FISH: create<FuuuFish>(goal); break;
            case RequirementTypes.ICE: create<FuuuIce>(goal); break;
            case RequirementTypes.INK_ELEMENT: create<FuuuInkElement>(goal); break;
            case RequirementTypes.MARK: create<FuuuMark>(goal); break;
            case RequirementTypes.PUDDLE: create<FuuuPuddle>(goal); break;
            case RequirementTypes.WATER: create<FuuuWater>(goal); break;
        }
    }

    /// <summary>Then it doesn't matter what is on the board: a goal stays reached when more of it comes.</summary>
    bool isReached(FuuuBase checker) => checker.requirements.All(_goals.isReached);

    void judgeCovering(LevelRequirement goal)
    {
        switch (goal.getSubType())
        {
            case RequirementSubtype.NET: create<FuuuNet>(goal); break;
            case RequirementSubtype.AMBER: create<FuuuAmber>(goal); break;
            case RequirementSubtype.SAND: create<FuuuSand>(goal); break;
        }
    }

    void judgeMilk(LevelRequirement goal)
    {
        if (goal.getSubType() == RequirementSubtype.MILK_2) updateOrCreate<FuuuMilk2>(goal);
        else if (goal.getSubType() == RequirementSubtype.MILK_3) updateOrCreate<FuuuMilk3>(goal);
        else updateOrCreate<FuuuMilk>(goal);
    }

    void judgeStone(LevelRequirement goal)
    {
        var kind = StoneType.getStoneType(goal.getStone());
        if (kind == StoneType.CRAFT) updateOrCreate<FuuuCraft>(goal);
        else if (kind == StoneType.BLOCKER_MOVED) updateOrCreate<FuuuBlockerMoved>(goal);
        else if (kind == StoneType.LOCK) updateOrCreate<FuuuLock>(goal);
        else if (kind == StoneType.SWIRL) updateOrCreate<FuuuSwirl>(goal);
        else if (kind == StoneType.PLATE) create<FuuuPlate>(goal);
        else if (kind == StoneType.HORN) create<FuuuHorn>(goal);
        else if (kind == StoneType.INKWELL) create<FuuuInkwell>(goal);
        else if (kind == StoneType.MOTION) create<FuuuMotion>(goal);
        else if (kind == StoneType.GHOST) create<FuuuGhost>(goal);
        else updateOrCreate<FuuuStones>(goal);
    }

    /// <summary>Lets the checker of the goal's kind judge it, too.</summary>
    void updateOrCreate<T>(LevelRequirement goal) where T : FuuuBase
    {
        if (_checkers.OfType<T>().FirstOrDefault() is { } checker) checker.add(goal);
        else create<T>(goal);
    }

    void create<T>(LevelRequirement goal) where T : FuuuBase =>
        _checkers.Add((T)Activator.CreateInstance(typeof(T), field, goal, _counter)!);
}
