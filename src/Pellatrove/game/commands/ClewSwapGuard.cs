using injection;

namespace pellatrove.game.commands;

/// <summary>For variants in which a clew can't be swapped.</summary>
public class ClewSwapGuard : IGuard
{
    [Injected] protected GameStone stone;

    public virtual bool approve() => stone.effect != StoneEffect.CLEW;
}
