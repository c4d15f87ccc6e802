/*
 * Shortly after injection, starts the field's mirrors in random order: the first at once, the
 * others by delayed calls.
 */
using injection;
using pellatrove.game;
using pellatrove.game.selector;
using pellatrove.graphics.cell;
using pellatrove.graphics.layers;
using pellatrove.misc;

namespace pellatrove.graphics.fish;

/// <summary>Lets the mirrors of a level flash when it opens, one after the other in the time that one flash takes.</summary>
public class MirrrorAnimations
{
    public const float DELAY_SEC = 0.1f;

    [Injected] protected GameField _field;
    [Injected] protected CellsLayer _cells;

    [AfterInjection]
    public virtual void initialize() => Delayed.call0(DELAY_SEC, showAnimation);

    public virtual void showAnimation()
    {
        var stones = getStones();
        ArrayUtils.randomSort(stones, null);
        var pause = 0f;
        for (var i = 0; i < stones.Count; i++)
        {
            var cell = _cells.getCell(stones[i].posX, stones[i].posY)!;
            // The first flash gives the length that is shared out: with 4 mirrors and 1.2 seconds
            // the step is 0.3, so they start at 0, 0.3, 0.6 and 0.9. While the step is still 0,
            // the next mirror also plays at once.
            if (pause == 0) pause = cell.playMirror() / stones.Count;
            else Delayed.call1(pause * i, playMirror, cell);
        }
    }

    public virtual void playMirror(Cell cell) => cell.playMirror();

    public virtual List<GameStone> getStones() => _field.selectStones(StoneSelector.MIRROR_STONES, SelectType.ACTIVE_FIELD);
}
