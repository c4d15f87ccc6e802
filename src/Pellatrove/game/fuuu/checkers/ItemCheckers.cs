using pellatrove.game.requirements;
using pellatrove.game.requirements.checkers;

namespace pellatrove.game.fuuu.checkers;

// Goals of which only the number of items counts

/// <summary>Coloured stones.</summary>
public class FuuuStones(GameField field, LevelRequirement requirement, LevelCounter counter)
    : FuuuBase(field, requirement, counter, 9);

/// <summary>Stones that block, and move.</summary>
public class FuuuBlockerMoved(GameField field, LevelRequirement requirement, LevelCounter counter)
    : FuuuBase(field, requirement, counter, 9);

/// <summary>Craft stones.</summary>
public class FuuuCraft(GameField field, LevelRequirement requirement, LevelCounter counter)
    : FuuuBase(field, requirement, counter, 3);

/// <summary>Ghosts.</summary>
public class FuuuGhost(GameField field, LevelRequirement requirement, LevelCounter counter)
    : FuuuBase(field, requirement, counter, 3);

/// <summary>Locks.</summary>
public class FuuuLock(GameField field, LevelRequirement requirement, LevelCounter counter)
    : FuuuBase(field, requirement, counter, 3);

/// <summary>Marked stones.</summary>
public class FuuuMark(GameField field, LevelRequirement requirement, LevelCounter counter)
    : FuuuBase(field, requirement, counter, 3);

/// <summary>Swirls.</summary>
public class FuuuSwirl(GameField field, LevelRequirement requirement, LevelCounter counter)
    : FuuuBase(field, requirement, counter, 3);

/// <summary>Puddles.</summary>
public class FuuuPuddle(GameField field, LevelRequirement requirement, LevelCounter counter)
    : FuuuBase(field, requirement, counter, 4);

/// <summary>Cells to paint.</summary>
public class FuuuCellColor(GameField field, LevelRequirement requirement, LevelCounter counter)
    : FuuuBase(field, requirement, counter, 4, isSubType: true);

/// <summary>Travelling stones.</summary>
public class FuuuMotion(GameField field, LevelRequirement requirement, LevelCounter counter)
    : FuuuBase(field, requirement, counter, 1, least: 1);

/// <summary>Travelling stones of certain kinds.</summary>
public class FuuuMotionSub(GameField field, LevelRequirement requirement, LevelCounter counter)
    : FuuuBase(field, requirement, counter, 1, least: 1, isSubType: true);

/// <summary>Columns.</summary>
public class FuuuColumn(GameField field, LevelRequirement requirement, LevelCounter counter)
    : FuuuBase(field, requirement, counter, 1)
{
    protected override int reached(LevelRequirement requirement) => ColumnChecker.getDestroyed(requirement, _counter);
}
