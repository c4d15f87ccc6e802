using injection;
using pellatrove.booster;
using pellatrove.dataSourcesObjs;
using pellatrove.game.controllers;
using pellatrove.game.generators;
using pellatrove.game.selector;
using pellatrove.graphics;
using vantex.events;

namespace pellatrove.game.stoneGenerators;

/// <summary>
/// A last gift when the moves are used up and the level is not won: the next stones come in one colour, where possible that
/// of a stone they will lie next to.
/// </summary>
public class BonusGenerator : IStoneGenerator
{
    public const int MAX_DROPPED = 5;

    /// <summary>With fewer empty cells there is no gift.</summary>
    public const int MIN_DROPPED = 3;

    [Injected] protected GameField _field;
    [Injected] protected IEventDispatcher _ed;
    [Injected] protected LevelCompleteController _lCController;
    [Injected] protected RandomGenerator _random;

    /// <summary>The colours that the level's rules bring, one for each rule.</summary>
    protected List<StoneType> _stoneTypes = [];

    /// <summary>The colour of the gift, once it is decided.</summary>
    protected StoneType? _selectedType;

    protected int _dropped;
    protected int _maxDropped;

    public virtual void initialize(List<ParsedStoneDataSource> balanceData)
    {
        _stoneTypes = [.. balanceData.Select(rule => rule.type).OfType<StoneType>().Where(kind => kind.regular)];
        _ed.addEventListener(GameEvent.APPLY_BOOSTER, applyBoosterHandler);
    }

    public virtual void reset()
    {
    }

    /// <summary>Whoever buys moves and uses them up gets another gift.</summary>
    public virtual void applyBoosterHandler(Event @event)
    {
        if (!BoosterController.isBonusMoves(((GameEvent)@event).data as string)) return;
        _selectedType = null;
        _dropped = 0;
    }

    public virtual GameStone? next(int posX, int posY)
    {
        if (_field.getCounter().movesLeft >= 1) return null;
        if (_maxDropped > 0 && _dropped >= _maxDropped) return null;
        if (_lCController.getStatus() == LevelCompleteController.WON) return null;

        if (_selectedType == null)
        {
            var empty = _field.selectStones(StoneSelector.EMPTY_STONES, SelectType.ALL_FIELD);
            _maxDropped = Math.Min(empty.Count, MAX_DROPPED);
            _selectedType = getStoneType(empty);
        }
        if (_selectedType == null || _maxDropped < MIN_DROPPED) return null;

        _dropped++;
        var stone = new GameStone(_selectedType, posX, posY);
        stone.setGeneratorPositon(posX, posY);
        return stone;
    }

    /// <summary>The colour of the gift for these empty cells.</summary>
    public virtual StoneType? getStoneType(List<GameStone> empty)
    {
        var rows = new SortedDictionary<int, int>();
        foreach (var stone in empty) rows[stone.posX] = rows.GetValueOrDefault(stone.posX) + 1;
        return getHorizontal(rows) ?? getVertical(rows);
    }

    /// <summary>For a gap of one row: the colour left of it, else right of it.</summary>
    /// <param name="rows">How many empty cells each column has.</param>
    public virtual StoneType? getHorizontal(SortedDictionary<int, int> rows)
    {
        if (rows.Count == 0 || rows.Values.Any(count => count != 1)) return null;
        return beside(rows.Keys.First(), Direction.LEFT) ?? beside(rows.Keys.Last(), Direction.RIGHT);
    }

    /// <summary>The topmost colour in the column with the most empty cells that has stones to match, else a drawn one.</summary>
    public virtual StoneType? getVertical(SortedDictionary<int, int> rows)
    {
        foreach (var (x, _) in rows.OrderByDescending(row => row.Value).ThenByDescending(row => row.Key))
        {
            var stones = select(StoneSelector.FOR_BONUS, x);
            if (stones.Count == 0) continue;
            if (stones.Find(stone => _stoneTypes.Contains(stone.stoneType)) is { } found) return found.stoneType;
            break;
        }
        return _stoneTypes.Count == 0 ? null : _stoneTypes[_random.nextInt(_stoneTypes.Count)];
    }

    StoneType? beside(int x, Direction side)
    {
        if (select(StoneSelector.EMPTY_STONES, x) is not [var empty, ..]) return null;
        var kind = _field.getStone(x + side.x, empty.posY)?.stoneType;
        return kind is { regular: true } && _stoneTypes.Contains(kind) ? kind : null;
    }

    /// <summary>Stones of a column from the top, without the row in which stones enter.</summary>
    List<GameStone> select(IStoneSelector selector, int x) =>
        _field.selectStones(selector, SelectType.ACTIVE_FIELD, new Area(x, 1, x + 1, _field.height));
}
