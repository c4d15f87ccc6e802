/*
 * At the end of a cycle, sand takes one randomly drawn stone beside it, which gets the level of
 * the sand it was reached from. The inherited update raises the rest flag when an explosion hits
 * sand, and fillSand covers nothing when takeRest answers true. Views learn of new sand through
 * the two events only, as the mechanic's result is null either way.
 */
using pellatrove.game.data;
using pellatrove.game.requirements;
using pellatrove.game.selector;
using pellatrove.graphics;
using pellatrove.graphics.effects;

namespace pellatrove.game.controllers;

/// <summary>Sand creeps onto a neighbouring stone, as thick as it lay beside it.</summary>
public class SandController : SpreadingMechanicBase
{
    /// <summary>Counts the stones that were freed of sand.</summary>
    public const string SAND_DESTROY = RequirementSubtype.SAND + "_destroy";

    protected override IStoneSelector blocker => StoneSelector.SAND;
    protected override string counterKey => RequirementSubtype.SAND;

    /// <summary>Keeps the sand still at the end of this move.</summary>
    public virtual void setSandDestroyed(bool value) => _rests = value;

    public virtual bool isSandDestroyed() => _rests;

    public virtual void updateSandCount(bool force = false) => recount(force);

    public override CycleEndMechanicResult? internalExecuteCycleEndMechanic()
    {
        // Covering comes before the recount, so that the count can include the new sand.
        var covered = fillSand();
        updateSandCount();
        if (covered != null)
        {
            _ed.dispatchEvent(new EffectEvent(ConcreteEffect.SAND_CREATE, covered.posX, covered.posY, covered.sandLevel));
            _ed.dispatchEvent(new GameEvent(GameEvent.BLOCKERS_FILL, new BlokersFillData(RequirementSubtype.SAND, [covered])));
        }
        markExecuted();
        return null;
    }

    /// <summary>Covers a stone, if the sand may creep.</summary>
    protected virtual GameStone? fillSand()
    {
        // Each entry carries its own level: a stone between sand of levels 1 and 3 is listed twice
        // and may get either.
        var next = takeRest() ? null : getFilledStone(selectPotentialStonesForFill());
        next?.stone.sandLevel = next.level;
        return next?.stone;
    }

    /// <summary>
    /// A net broken by this very explosion took the blow, so sand under it doesn't count as hit
    /// unless sandExploded is set.
    /// </summary>
    protected override bool isHit(Explosion explosion) =>
        explosion.sandExploded || explosion.stone is { isSand: true, isNet: false } && !explosion.netExploded;

    protected override bool canSpread(GameStone source) => !source.isNet;

    protected override int levelBeside(GameStone source) => source.sandLevel;

    /// <summary>
    /// SWIPE is excused only from the indestructible test; the other conditions still bind it.
    /// </summary>
    protected override bool canFiling(GameStone stone) =>
        stone.getLevel() > 0 && stone.getBlockersLevel() == 0
        && (!stone.isIndestructible() || stone.stoneType == StoneType.SWIPE)
        && !stone.stoneType.rune && !stone.stoneType.hinders.HasFlag(Hindered.SAND);
}
