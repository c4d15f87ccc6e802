using com.morvane.pellatrove.analytics;
using injection;
using pellatrove.game.generators;

namespace pellatrove.game.stoneGenerators;

/// <summary>Brings the stones that a level lists for single cells, in their order.</summary>
public class StoneListGenerator : IStoneGenerator
{
    [Injected] protected FieldBuilderDO _builderDo;
    [Injected] protected GameField _field;
    [Injected] protected RandomGenerator _random;

    protected readonly Dictionary<GameCell, StoneListGeneratorItem> _list = [];

    public virtual void initialize()
    {
        foreach (var source in _builderDo.balanceData.dropStones.children)
            if (_field.getCell(source.posX, source.posY) is { } cell) _list[cell] = new StoneListGeneratorItem(source.list);
    }

    /// <summary>Whether the level lists stones for a cell; the last of them may have come already.</summary>
    public bool hasList(GameCell cell) => _list.ContainsKey(cell);

    /// <summary>The next listed stone of a cell; none when there are no more, or when it may have no colour.</summary>
    /// <param name="regulars">The colours among which a stone of any colour chooses.</param>
    public virtual GameStone? next(GameCell? cell, List<StoneType> regulars)
    {
        if (cell == null || !_list.TryGetValue(cell, out var item)) return null;
        if (item.listData.Count == 0)
        {
            _list.Remove(cell);
            return null;
        }

        var data = item.listData.Dequeue();
        var kind = data.stoneType;
        if (kind == StoneType.RANDOM)
        {
            if (regulars.Count == 0) return null;
            kind = regulars[_random.nextInt(regulars.Count)];
        }
        return create(data, kind);
    }

    static GameStone create(StoneListGeneratorData data, StoneType kind)
    {
        var effect = StoneEffect.getEffect(data.effectName);
        if (effect == StoneEffect.SWIPE) CategoryLevels.createdSwipesCount++;
        var stone = new GameStone(kind, 0, 0, effect == StoneEffect.NONE ? null : effect)
        {
            mark = data.isMark,
            isDetermined = true,
        };
        stone.setLevel(data.level);
        return stone;
    }

    public virtual void reset()
    {
    }
}
