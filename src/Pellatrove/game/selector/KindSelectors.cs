namespace pellatrove.game.selector;

/// <summary>Stones of a kind; marked ones only, or of one level only (any when negative), which bombs pass at every level.</summary>
public class BY_STONE_TYPE(StoneType stoneType, bool mark, int level) : IStoneSelector
{
    public bool check(GameCell cell) =>
        cell.getStone() is { } stone && stone.stoneType == stoneType && (!mark || stone.mark)
        && (level < 0 || stone.getLevel() == level || stone.effect == StoneEffect.BOMB);
}

/// <summary>Stones with an effect.</summary>
public class BY_STONE_EFFECT(StoneEffect stoneEffect) : IStoneSelector
{
    public bool check(GameCell cell) => cell.getStone()?.effect == stoneEffect;
}

/// <summary>Stones of a kind with one of the effects (any when none are given); marked ones only if asked.</summary>
public class BY_STONE_TYPE_EFFECTS(StoneType stoneType, HashSet<StoneEffect>? effects, bool mark) : IStoneSelector
{
    public bool check(GameCell cell) =>
        cell.getStone() is { } stone && stone.stoneType == stoneType
        && (effects == null || effects.Contains(stone.effect)) && (!mark || stone.mark);
}

/// <summary>Stones of a kind that the next hit reaches: free but for a net, or with their coverings already hit off.</summary>
public class BY_STONE_TYPE_NO_BLOCKERS(StoneType stoneType) : IStoneSelector
{
    public bool check(GameCell cell) =>
        cell.getStone() is { } stone && stone.stoneType == stoneType
        && ((!stone.isAmber && !stone.isSand && !stone.isInkElement)
            || stone.explodeIteration >= stone.getBlockersLevel());
}

/// <summary>Free, unmarked stones of the colour that the target has now, with one of the effects, but not the target.</summary>
public class BY_STONE_TYPE_EFFECTS_NO_BLOCKERS(GameStone target, List<StoneEffect> effects) : IStoneSelector
{
    readonly StoneType _stoneType = target.getStoneType();

    public bool check(GameCell cell) =>
        cell.getStone() is { } stone && stone != target && stone.stoneType == _stoneType
        && !stone.mark && StoneSelector.isUncovered(stone) && effects.Contains(stone.effect);
}

/// <summary>Stones that the shuffle may move and whose colour is none of these.</summary>
public class START_BOOSTERS_STONES(HashSet<StoneType> reqStoneTypes) : IStoneSelector
{
    public bool check(GameCell cell) =>
        StoneSelector.SHUFFLE_STONES.check(cell) && !reqStoneTypes.Contains(cell.getStone()!.getStoneType());
}
