using pellatrove.game.requirements;
using pellatrove.game.selector;

namespace pellatrove.game.fuuu.checkers;

// Goals whose items take several hits

/// <summary>Amber.</summary>
public class FuuuAmber(GameField field, LevelRequirement requirement, LevelCounter counter)
    : FuuuBase(field, requirement, counter, 6, isSubType: true)
{
    public override int count => getCountByLevel(StoneSelector.AMBER, static stone => stone.amberLevel);
}

/// <summary>Nets.</summary>
public class FuuuNet(GameField field, LevelRequirement requirement, LevelCounter counter)
    : FuuuBase(field, requirement, counter, 3, isSubType: true)
{
    public override int count => getCountByLevel(StoneSelector.NET, static stone => stone.netLevel);
}

/// <summary>Fish.</summary>
public class FuuuFish(GameField field, LevelRequirement requirement, LevelCounter counter)
    : FuuuBase(field, requirement, counter, 6)
{
    public override int count => getCountByLevel(StoneSelector.FISH, static stone => stone.level);
}

/// <summary>Horns.</summary>
public class FuuuHorn(GameField field, LevelRequirement requirement, LevelCounter counter)
    : FuuuBase(field, requirement, counter, 3)
{
    public override int count => getCountByLevel(StoneSelector.HORN, static stone => stone.level);
}

/// <summary>Inkwells.</summary>
public class FuuuInkwell(GameField field, LevelRequirement requirement, LevelCounter counter)
    : FuuuBase(field, requirement, counter, 3)
{
    public override int count => getCountByLevel(StoneSelector.INKWELL, static stone => stone.level);
}

/// <summary>Plates.</summary>
public class FuuuPlate(GameField field, LevelRequirement requirement, LevelCounter counter)
    : FuuuBase(field, requirement, counter, 5)
{
    public override int count => getCountByLevel(StoneSelector.PLATE, static stone => stone.level);
}

/// <summary>Ice.</summary>
public class FuuuIce(GameField field, LevelRequirement requirement, LevelCounter counter)
    : FuuuBase(field, requirement, counter, 4)
{
    public override int count => getCountByCellLevel(StoneSelector.ICE, static cell => cell.iceLevel);
}

/// <summary>Milk of any kind.</summary>
public class FuuuMilk(GameField field, LevelRequirement requirement, LevelCounter counter)
    : FuuuBase(field, requirement, counter, 3, isSubType: true);

/// <summary>Milk that takes two hits. Plain milk is judged with it.</summary>
public class FuuuMilk2(GameField field, LevelRequirement requirement, LevelCounter counter) : FuuuMilk(field, requirement, counter)
{
    public override int count => getCountByLevel(StoneSelector.MILK_2, static stone => stone.level);
}

/// <summary>Milk that takes three hits. Plain milk is judged with it.</summary>
public class FuuuMilk3(GameField field, LevelRequirement requirement, LevelCounter counter) : FuuuMilk(field, requirement, counter)
{
    public override int count => getCountByLevel(StoneSelector.MILK_3, static stone => stone.level);
}
