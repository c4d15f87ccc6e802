/*
 * Decides what pairs of bombs, lines and diagonals blast. The createCombonations method of
 * BonusBase stores the pair, starts an empty list and calls buildCombinations. That takes the
 * stones from the bonus processor, lets build wrap them in the main combination, and only then
 * changes the effects of the pair. None of these rules exchanges the two stones, so the blast is
 * laid around the moved one, and each adds a single combination to the list.
 */
using pellatrove.game.requirements;

namespace pellatrove.game.superBonuses;

// Bombs, lines and diagonals together blast around the moved stone.

/// <summary>A large block, once now and once after the fall.</summary>
public class BonusBombWithBomb()
    : BonusPair(RequirementSubtype.BOMB_BOMB, ExplosionEffect.BIG_BOMB, StoneEffect.isBomb, StoneEffect.isBomb)
{
    public override void buildCombinations()
    {
        // Comes before the effects change below, since build needs both stones with their bonuses.
        build(_bonusProcessor.bigBombArray(_one.posX, _one.posY));
        _combination.bisableBariersSelect = true;
        // The counter is saved before the effect is replaced, as in useUp, but this stone becomes
        // a BIG_BOMB instead of a plain one, which leaves it a blast for later.
        _one.saveCounterEffect();
        _one.effect = StoneEffect.BIG_BOMB;
        useUp(_two);
        _list.Add(_combination);
    }
}

/// <summary>Two bonuses that are used up in a blast of lines.</summary>
public abstract class CrossBonus(
    string subType, ExplosionEffect kind, Func<StoneEffect?, bool> isFirst, Func<StoneEffect?, bool> isSecond)
    : BonusPair(subType, kind, isFirst, isSecond)
{
    /// <summary>The swirls that each line passes.</summary>
    protected const int SWIRLS = 3;

    /// <summary>
    /// The order matters: the cross is built while both stones still carry their bonuses, and only
    /// then are these used up.
    /// </summary>
    public override void buildCombinations()
    {
        buildCross();
        useUp(_one);
        useUp(_two);
        _list.Add(_combination);
    }

    /// <summary>
    /// Must call build, because buildCombinations puts the resulting main combination in the list
    /// right afterwards.
    /// </summary>
    protected abstract void buildCross();
}

public class BonusBombWithDiagonal()
    : CrossBonus(RequirementSubtype.BOMB_DIAGONAL, ExplosionEffect.BIG_CROSS, StoneEffect.isBomb, StoneEffect.isDiagonal)
{
    /// <summary>
    /// Uses the same stones as a line with a bomb, but as one list, without splitting off repeated
    /// entries.
    /// </summary>
    protected override void buildCross() => build(_bonusProcessor.lineWithBombArray(_one));
}

public class BonusDiagonalWithDiagonal()
    : CrossBonus(
        RequirementSubtype.DIAGONAL_DIAGONAL, ExplosionEffect.CROSS_DIAGONAL, StoneEffect.isDiagonal, StoneEffect.isDiagonal)
{
    protected override void buildCross() => build(_bonusProcessor.lineWithDiagonalArray(_one, SWIRLS));
}

/// <summary>Three rows and three columns.</summary>
public class BonusLineWithBomb()
    : CrossBonus(RequirementSubtype.LINE_BOMB, ExplosionEffect.BIG_CROSS, StoneEffect.isLine, StoneEffect.isBomb)
{
    protected override void buildCross()
    {
        var stones = _bonusProcessor.lineWithBombArray(_one);
        // Shortens the first list as well, so it has to run before build. Stones in both lists are
        // hit twice, which is how a repeated entry keeps its second hit.
        var again = selectDuplicates(stones);
        build(stones, again);
    }

    /// <summary>Moves every further entry of a stone to a list of its own.</summary>
    public virtual List<GameStone> selectDuplicates(List<GameStone> stones)
    {
        var seen = new HashSet<GameStone>();
        var duplicates = new List<GameStone>();
        // The test also collects what it removes. The first entry of a stone stays and later ones
        // move: [a, b, a] becomes [a, b], and [a] is returned.
        stones.RemoveAll(stone =>
        {
            if (seen.Add(stone))
                return false;
            duplicates.Add(stone);
            return true;
        });
        return duplicates;
    }
}

public class BonusLineWithDiagonal()
    : CrossBonus(RequirementSubtype.LINE_DIAGONAL, ExplosionEffect.CROSS_DIAGONAL, StoneEffect.isLine, StoneEffect.isDiagonal)
{
    protected override void buildCross() => build(_bonusProcessor.lineWithDiagonalArray(_one, SWIRLS));
}

public class BonusLineWithLine()
    : CrossBonus(RequirementSubtype.LINE_LINE, ExplosionEffect.CROSS, StoneEffect.isLine, StoneEffect.isLine)
{
    protected override void buildCross() => build(_bonusProcessor.lineWithLineArray(_one, SWIRLS));
}
