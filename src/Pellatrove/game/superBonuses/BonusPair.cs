namespace pellatrove.game.superBonuses;

/// <summary>Two bonuses of given kinds, whichever of them was moved.</summary>
/// <param name="subType">The level counter of the pair.</param>
public abstract class BonusPair(
    string subType, ExplosionEffect kind, Func<StoneEffect?, bool> isFirst, Func<StoneEffect?, bool> isSecond) : BonusBase
{
    public override ExplosionEffect effect() => kind;

    public override bool check(GameStone one, GameStone two) =>
        (isFirst(one.effect) && isSecond(two.effect)) || (isFirst(two.effect) && isSecond(one.effect));

    /// <summary>Builds the main combination, for which both stones must still carry their bonuses.</summary>
    protected void build(List<GameStone> stones, List<GameStone>? others = null)
    {
        _combination = combinationFactory(stones, others);
        _combination.subType = subType;
    }
}
