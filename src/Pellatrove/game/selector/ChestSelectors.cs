namespace pellatrove.game.selector;

/// <summary>Untouched plain stones on which a chest may throw its content, but for these colours.</summary>
public class REGULAR_CHEST(HashSet<StoneType> reqStoneTypes) : IStoneSelector
{
    public bool check(GameCell cell) =>
        cell.getStone() is { spawn: false, explodedCount: 0, mark: false } stone
        && acceptsEffect(stone.effect) && !cell.hasPuddle() && StoneSelector.isUncovered(stone)
        && stone.getStoneType() is { regular: true } kind && !reqStoneTypes.Contains(kind);

    protected virtual bool acceptsEffect(StoneEffect effect) => effect == StoneEffect.NONE;
}

/// <summary>The same for stones with a line, a bomb, a cross or a square.</summary>
public class REGULAR_BONUS_CHEST(HashSet<StoneType> reqStoneTypes) : REGULAR_CHEST(reqStoneTypes)
{
    protected override bool acceptsEffect(StoneEffect effect) => StoneEffect.isRegularBonus(effect);
}
