using System.Runtime.InteropServices;
using injection;
using pellatrove.game.selector;

namespace pellatrove.game;

/// <summary>Counts the stones of the board by kind, effect, level and mark.</summary>
/// <remarks>
/// Whoever changes one of the four counts the stone out before and in after. A bomb changes its level in between, so the
/// counts drift until the next <see cref="update"/>; the generators are tuned to that.
/// </remarks>
public class StoneCounter
{
    [Injected] protected FieldTable _fieldTable;
    protected readonly Dictionary<long, int> _stoneNum = [];

    readonly List<Look> _window = [];
    bool _isWindowCounted;

    /// <summary>Counts the whole board anew.</summary>
    public virtual void update()
    {
        _stoneNum.Clear();
        forgetWindow();
        for (var x = 0; x < _fieldTable.width; x++)
            for (var y = 0; y < _fieldTable.height; y++)
                if (_fieldTable.getStone(x, y) is { } stone) increaseStoneCounter(stone);
    }

    public virtual int stoneNumById(StoneType stoneType, StoneEffect? stoneEffect, int level, bool isMark) =>
        _stoneNum.GetValueOrDefault(getKey(stoneType, stoneEffect, level, isMark));

    /// <summary>A number of its own for each combination of level, effect, counted kind and mark.</summary>
    public virtual long getKey(StoneType stoneType, StoneEffect? stoneEffect, int level, bool isMark)
    {
        var effect = stoneEffect ?? StoneEffect.NONE;
        return (long)level << 32 | (long)effect.id << 16 | (long)countedKind(stoneType, effect).id << 1 | (isMark ? 1L : 0L);
    }

    public virtual void increaseStoneCounter(GameStone stone) => count(stone)++;

    public virtual void decreaseStoneCounter(GameStone stone)
    {
        ref var number = ref count(stone, out var isKnown);
        if (isKnown) number--;
    }

    /// <summary>
    /// The stones of the window that pass a condition on their kind, effect, level and mark. The window is counted once
    /// for all conditions, until <see cref="forgetWindow"/>.
    /// </summary>
    public int stoneNumInWindow(IStoneSelector condition)
    {
        if (!_isWindowCounted) countWindow();
        var total = 0;
        foreach (var look in _window)
            if (condition.check(look.example)) total += look.number;
        return total;
    }

    /// <summary>The stones or the window may have changed.</summary>
    public void forgetWindow() => _isWindowCounted = false;

    void countWindow()
    {
        _window.Clear();
        var area = _fieldTable.activeArea;
        for (var x = area.posX; x < area.boundsX; x++)
            for (var y = area.posY; y < area.boundsY; y++)
                if (_fieldTable.getCell(x, y) is { isNull: false, stone: { } stone } cell) addToWindow(cell, stone);
        _isWindowCounted = true;
    }

    void addToWindow(GameCell cell, GameStone stone)
    {
        var (kind, effect, level, mark) = (stone.stoneType, stone.effect, stone.getLevel(), stone.mark);
        foreach (ref var look in CollectionsMarshal.AsSpan(_window))
            if (look.kind == kind && look.effect == effect && look.level == level && look.mark == mark)
            {
                look.number++;
                return;
            }
        _window.Add(new Look { kind = kind, effect = effect, level = level, mark = mark, example = cell, number = 1 });
    }

    ref int count(GameStone stone) => ref count(stone, out _);

    ref int count(GameStone stone, out bool isKnown)
    {
        forgetWindow();
        return ref CollectionsMarshal.GetValueRefOrAddDefault(
            _stoneNum, getKey(stone.stoneType, stone.effect, stone.getLevel(), stone.mark), out isKnown);
    }

    static StoneType countedKind(StoneType stoneType, StoneEffect effect)
    {
        if (effect == StoneEffect.SUPER) return StoneType.SUPER;
        if (effect == StoneEffect.SWIPE) return StoneType.SWIPE;
        return effect == StoneEffect.ICE_CREAM ? StoneType.ICE_CREAM : stoneType;
    }

    /// <summary>Stones of the window that no rule tells apart, and one of their cells.</summary>
    struct Look
    {
        public StoneType kind;
        public StoneEffect effect;
        public int level;
        public bool mark;
        public GameCell example;
        public int number;
    }
}
