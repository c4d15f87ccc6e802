using injection;
using pellatrove.game;
using pellatrove.game.selector;
using pellatrove.graphics.layers;
using pellatrove.misc;

namespace pellatrove.graphics.fish;

/// <summary>Lets the paint of the cells shimmer, one cell after the other, as long as there is any.</summary>
public class ColorAnimations
{
    public const float DELAY_SEC = 0.8f;

    /// <summary>Cells at a time.</summary>
    public const int MAX_ANIMATED = 1;

    [Injected] protected GameField _field;
    [Injected] protected CellsLayer _cells;

    /// <summary>Those whose cells have shimmered in this round.</summary>
    protected readonly HashSet<GameStone> _stonesUses = [];

    [AfterInjection]
    public virtual void initialize() => startTimer();

    public virtual void startTimer()
    {
        stopTimer();
        Delayed.call0(DELAY_SEC, showAnimation);
    }

    public virtual void stopTimer() => Delayed.killCallsTo(showAnimation);

    public virtual void showAnimation()
    {
        var stones = getStones();
        if (stones.Count == 0) return;

        List<GameStone> selected = [];
        selectNoUsesStones(stones, selected);
        foreach (var stone in selected)
        {
            _cells.getCell(stone.posX, stone.posY)!.playColor();
            _stonesUses.Add(stone);
        }
        startTimer();
    }

    /// <summary>Takes one whose cell has not shimmered yet. When there is none, a new round begins the next time.</summary>
    public virtual void selectNoUsesStones(List<GameStone> stones, List<GameStone> selected)
    {
        stones.RemoveAll(_stonesUses.Contains);
        if (stones.Count == 0) _stonesUses.Clear();
        ArrayUtils.fillRandomVec(stones, selected, MAX_ANIMATED, null);
    }

    public virtual List<GameStone> getStones() => _field.selectStones(StoneSelector.CELL_COLORS, SelectType.ACTIVE_FIELD);
}
