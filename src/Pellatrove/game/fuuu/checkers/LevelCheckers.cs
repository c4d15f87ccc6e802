using pellatrove.game.requirements;
using pellatrove.game.selector;

namespace pellatrove.game.fuuu.checkers;

// Goals whose items take several hits

/// <summary>Amber.</summary>
public class FuuuAmber(GameField field, LevelRequirement requirement, LevelCounter counter)
    : FuuuBase(field, requirement, counter, 6, isSubType: true)
{
    public override int count => getCountByLevel(StoneSelector.AMBER, LevelType.STONE_AMBER_LEVEL);
}

/// <summary>Nets.</summary>
public class FuuuNet(GameField field, LevelRequirement requirement, LevelCounter counter)
    : FuuuBase(field, requirement, counter, 3, isSubType: true)
{
    public override int count => getCountByLevel(StoneSelector.NET, LevelType.STONE_NET_LEVEL);
}

/// <summary>Fish.</summary>
public class FuuuFish(GameField field, LevelRequirement requirement, LevelCounter counter)
    : FuuuBase(field, requirement, counter, 6)
{
    public override int count => getCountByLevel(StoneSelector.FISH, LevelType.STONE_LEVEL);
}

/// <summary>Horns.</summary>
public class FuuuHorn(GameField field, LevelRequirement requirement, LevelCounter counter)
    : FuuuBase(field, requirement, counter, 3)
{
    public override int count => getCountByLevel(StoneSelector.HORN, LevelType.STONE_LEVEL);
}

/// <summary>Inkwells.</summary>
public class FuuuInkwell(GameField field, LevelRequirement requirement, LevelCounter counter)
    : FuuuBase(field, requirement, counter, 3)
{
    public override int count => getCountByLevel(StoneSelector.INKWELL, LevelType.STONE_LEVEL);
}

/// <summary>Plates.</summary>
public class FuuuPlate(GameField field, LevelRequirement requirement, LevelCounter counter)
    : FuuuBase(field, requirement, counter, 5)
{
    public override int count => getCountByLevel(StoneSelector.PLATE, LevelType.STONE_LEVEL);
}

/// <summary>Ice.</summary>
public class FuuuIce(GameField field, LevelRequirement requirement, LevelCounter counter)
    : FuuuBase(field, requirement, counter, 4)
{
    public override int count => getCountByCellLevel(StoneSelector.ICE, LevelType.CELL_ICE_LEVEL);
}

/// <summary>Milk of any kind.</summary>
public class FuuuMilk(GameField field, LevelRequirement requirement, LevelCounter counter)
    : FuuuBase(field, requirement, counter, 3, isSubType: true);

/// <summary>Milk that takes two hits. Plain milk is judged with it.</summary>
public class FuuuMilk2(GameField field, LevelRequirement requirement, LevelCounter counter) : FuuuMilk(field, requirement, counter)
{
    public override int count => getCountByLevel(StoneSelector.MILK_2, LevelType.STONE_LEVEL);
}

/// <summary>Milk that takes three hits. Plain milk is judged with it.</summary>
public class FuuuMilk3(GameField field, LevelRequirement requirement, LevelCounter counter) : FuuuMilk(field, requirement, counter)
{
    public override int count => getCountByLevel(StoneSelector.MILK_3, LevelType.STONE_LEVEL);
}
