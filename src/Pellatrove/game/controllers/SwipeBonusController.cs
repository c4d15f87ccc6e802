namespace pellatrove.game.controllers;

/// <summary>
/// The bonus stones of a drawn chain. A bonus at its head spreads to all plain stones after it; without one, the chain ends
/// in a bomb.
/// </summary>
public class SwipeBonusController
{
    public const int BONUS_TYPE_NONE = 0;
    public const int BONUS_TYPE_FIRST = 1;
    public const int BONUS_TYPE_LAST = 2;

    protected int _bonusType;
    protected List<GameStone> _list = [];

    /// <summary>The stones that have got an effect.</summary>
    protected readonly List<GameStone> _bonusList = [];

    /// <summary>The stones that look different since the last update.</summary>
    public virtual List<GameStone> changedStones { get; } = [];

    /// <summary>Applies the rules to the stones of a chain.</summary>
    public virtual void updateBonuses(List<GameStone> list)
    {
        resetBonuses();
        _list = list;
        updateBonusList(changedStones);
        if (_bonusType == BONUS_TYPE_NONE) updateLastStoneBomb(changedStones);
    }

    /// <summary>Takes all effects back.</summary>
    public virtual void resetBonuses()
    {
        _bonusType = BONUS_TYPE_NONE;
        changedStones.Clear();
        foreach (var stone in _bonusList) change(stone, StoneEffect.NONE, changedStones);
        _bonusList.Clear();
    }

    public virtual void updateBonusList(List<GameStone> changedStones)
    {
        var head = headOf(_list);
        if (head == _list.Count || !StoneEffect.isBonus(_list[head].effect) || _list[head].effect == StoneEffect.SUPER) return;
        foreach (var stone in _list.GetRange(head + 1, _list.Count - head - 1))
        {
            if (stone.effect != StoneEffect.NONE) continue;
            give(stone, _list[head].effect, changedStones);
            _bonusType = BONUS_TYPE_FIRST;
        }
    }

    public virtual void updateLastStoneBomb(List<GameStone> changedStones)
    {
        if (_list.Count < SwipeController.SWIPE_MIN_STONES || _list[^1].effect != StoneEffect.NONE) return;
        give(_list[^1], StoneEffect.BOMB, changedStones);
        _bonusType = BONUS_TYPE_LAST;
    }

    /// <summary>Applies the rules of a chain to the combination that was made of it.</summary>
    public virtual void updateCombination(Combination combination)
    {
        if (combination.effect != ExplosionEffect.SWIPE) return;
        var stones = combination.stones;
        updateBonuses(stones);
        foreach (var stone in stones) stone.destructibleSwipe = true;
        colourSuperStones(stones);
        if (_bonusType != BONUS_TYPE_FIRST) endInBomb(stones);

        // The next chain takes nothing back: after a move that was only tried, these stones are still on the board.
        _bonusList.Clear();
    }

    /// <summary>Super stones take the colour of the chain; at its head, one blasts like a bomb, too.</summary>
    static void colourSuperStones(List<GameStone> stones)
    {
        if (stones.Find(static stone => stone.stoneType.regular)?.stoneType is not { } colour) return;
        var head = headOf(stones);
        for (var i = head; i < stones.Count; i++)
        {
            if (stones[i].effect != StoneEffect.SUPER) continue;
            stones[i].stoneType = colour;
            if (i == head) stones[i].effect = StoneEffect.SUPER_BOMB;
        }
    }

    /// <summary>The bomb goes off on the last stone, which itself explodes as it was.</summary>
    void endInBomb(List<GameStone> stones)
    {
        var last = stones[^1];
        if (_bonusType == BONUS_TYPE_LAST) last.effect = StoneEffect.NONE;
        stones.Add(new GameStone(last.stoneType, last.posX, last.posY, StoneEffect.BOMB) { duplicate = true });
    }

    /// <summary>The place of the first stone that is no swipe stone.</summary>
    static int headOf(List<GameStone> stones)
    {
        var head = stones.FindIndex(static stone => stone.stoneType != StoneType.SWIPE);
        return head < 0 ? stones.Count : head;
    }

    void give(GameStone stone, StoneEffect effect, List<GameStone> changedStones)
    {
        change(stone, effect, changedStones);
        stone.mirrorComplete = true;
        _bonusList.Add(stone);
    }

    static void change(GameStone stone, StoneEffect effect, List<GameStone> changedStones)
    {
        stone.effect = effect;
        stone.mirrorComplete = false;
        changedStones.Add(stone);
    }
}
