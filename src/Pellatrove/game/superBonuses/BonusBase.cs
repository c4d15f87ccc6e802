using injection;
using pellatrove.game.controllers;

namespace pellatrove.game.superBonuses;

/// <summary>Base of the rules that say what two swapped bonus stones do. A rule keeps nothing between two swaps.</summary>
public abstract class BonusBase
{
    [Injected] protected CellColorController _cellColor;
    [Injected] protected MirrorController _mirrorController;
    [Injected] protected BonusProcessor _bonusProcessor;
    [Injected] protected GameField _field;

    /// <summary>The main stone and its partner: as they were swapped, unless the rule exchanges them.</summary>
    protected GameStone _one;
    protected GameStone _two;

    /// <summary>The main combination.</summary>
    protected Combination _combination;
    protected List<Combination> _list;

    /// <summary>How the main combination explodes.</summary>
    public abstract ExplosionEffect effect();

    /// <summary>Whether the rule is for this pair, the moved stone first.</summary>
    public abstract bool check(GameStone one, GameStone two);

    /// <summary>Fills the list of what explodes, in order.</summary>
    public abstract void buildCombinations();

    /// <summary>What the pair does, which takes the place of a match.</summary>
    public List<Combination> createCombonations(GameStone one, GameStone two)
    {
        (_one, _two, _list) = (one, two, []);
        _mirrorController.superComboStones(one, two);
        buildCombinations();
        return _list;
    }

    /// <summary>The main stone with what flowers and columns let it reach; a stone of both lists is hit twice.</summary>
    public virtual Combination combinationFactory(List<GameStone> horizontal, List<GameStone>? vertical)
    {
        _field.filterExplodeStones([_one, _two], horizontal, effect(), null);
        if (vertical != null)
        {
            addExplodeIteration(horizontal);
            _field.filterExplodeStones([_one, _two], vertical, effect(), null);
            resetExplodeIteration(horizontal);
            resetExplodeIteration(vertical);
        }
        return _bonusProcessor.combinationFactory(
            _one, _one.lastMove, horizontal, vertical, isSuper: true, bisableBariersSelect: false, effect());
    }

    public virtual void addExplodeIteration(List<GameStone> stones)
    {
        foreach (var stone in stones)
            stone.explodeIteration++;
    }

    public virtual void resetExplodeIteration(List<GameStone> stones)
    {
        foreach (var stone in stones)
            stone.explodeIteration = 0;
    }

    /// <summary>Takes the partner out of the main combination, to explode unseen in one of its own.</summary>
    public virtual Combination destroyOtherStoneCombination(bool bisableBariersSelect)
    {
        _combination.exclude(_two);
        return _bonusProcessor.combinationFactory(
            _two, _two.lastMove, [_two], null, isSuper: false, bisableBariersSelect, ExplosionEffect.INVISIBLE);
    }

    public virtual void swapStonesIf(bool flag)
    {
        if (flag)
            (_one, _two) = (_two, _one);
    }

    /// <summary>The pair, which is no target.</summary>
    public virtual Dictionary<GameStone, bool> skip() => new() { [_one] = true, [_two] = true };

    /// <summary>The colour that the blast paints, if any.</summary>
    public virtual CellColor? distributeColor() => _cellColor.distributeColorStones([_one, _two]);

    /// <summary>Makes a plain stone of a bonus, which still counts as that bonus for the goals.</summary>
    protected static void useUp(GameStone stone)
    {
        stone.saveCounterEffect();
        stone.effect = StoneEffect.NONE;
    }
}
