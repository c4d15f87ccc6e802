using pellatrove.game.requirements;

namespace pellatrove.game.selector;

/// <summary>What a goal of this type still has to destroy; other types than these four select nothing.</summary>
public class BLOCKERS_BY_TYPE(string type) : IStoneSelector
{
    public bool check(GameCell cell) => cell.getStone() is { } stone && type switch
    {
        RequirementTypes.NET => StoneSelector.NET.checkStone(stone),
        RequirementTypes.AMBER => stone.isAmber,
        RequirementTypes.SAND => stone.isSand,
        RequirementTypes.INK_ELEMENT => stone.isInkElement || cell.hasInk(),
        _ => false,
    };
}

/// <summary>Stones under which a boss may still raise the ice to this level.</summary>
public class BOSS_FIGHT_SPAWN_ICE(int iceLevel) : IStoneSelector
{
    public bool check(GameCell cell) =>
        !cell.mirror && cell.iceLevel < iceLevel && StoneSelector.BOSS_FIGHT_SPAWN.check(cell);
}

/// <summary>The same on the covered cells of a poster.</summary>
public class BOSS_FIGHT_SPAWN_POSTER(int iceLevel) : IStoneSelector
{
    public bool check(GameCell cell) =>
        cell.getActivePoster() && cell.iceLevel < iceLevel && StoneSelector.BOSS_FIGHT_SPAWN.check(cell);
}
