using pellatrove.game.stonesComponents;

namespace pellatrove.game.selector;

/// <summary>Stones that travel along roads: all, or those whose effect the map allows.</summary>
public class MOTION_STONE(Dictionary<StoneEffect, bool>? effects = null) : IStoneSelector
{
    public bool check(GameCell cell) =>
        cell.getStone() is { } stone && stone.getStoneType() == StoneType.MOTION
        && (effects == null || (effects.TryGetValue(stone.effect, out var allowed) && allowed));
}

/// <summary>The portal exits with an id.</summary>
public class MOTION_PORTAL_OUT(int id = 0) : IStoneSelector
{
    public bool check(GameCell cell) =>
        cell.motionData is { motionType: MotionData.TYPE_PORTAL_OUT } data && data.id == id;
}

/// <summary>Movable climbing stones, but for these.</summary>
public class CLIMB_STONE_MOVABLE(HashSet<GameStone>? ignore) : IStoneSelector
{
    public bool check(GameCell cell) =>
        cell.getStone() is { } stone && stone.effect == StoneEffect.CLIMB && stone.isMovable()
        && ignore?.Contains(stone) != true;
}
