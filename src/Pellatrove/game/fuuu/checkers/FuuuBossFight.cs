using pellatrove.game.requirements;

namespace pellatrove.game.fuuu.checkers;

/// <summary>A boss that is nearly beaten.</summary>
public class FuuuBossFight(GameField field, LevelRequirement requirement, LevelCounter counter)
    : FuuuBase(field, requirement, counter, 100)
{
    /// <summary>The part of its health that a boss must have lost.</summary>
    public const double UP_LIMIT = 0.85;

    int damage => _counter.getValue(RequirementTypes.BOSS_FIGHT);
    int health => _requirements[0].getCount();

    public override bool isFuuu() => damage < health && (double)damage / health >= UP_LIMIT;

    /// <summary>What is left of its health, in percent.</summary>
    public override int count => 100 - 100 * damage / health;

    public override FuuuLeftData left() => new(_requirements[0], count);
}
