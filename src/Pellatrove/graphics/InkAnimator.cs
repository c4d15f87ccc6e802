/*
 * Plays the ink effects and sends UPDATE_CELLS and UPDATE_STONES, timed to them, so that the views
 * redraw what the board already holds. spill starts the spreading of the inkwells, and after a
 * delay flySpot sends ink to each target stone, where createInkEffect answers the hit. soakUp
 * redraws the ground of its cells and covers their stones.
 */
using injection;
using pellatrove.domain;
using pellatrove.game;
using pellatrove.game.data;
using pellatrove.graphics.gfx;
using pellatrove.graphics.layers;
using vantex.events;

namespace pellatrove.graphics;

/// <summary>Lets ink fly from inkwells to the ground, and climb from there onto stones.</summary>
public class InkAnimator : IInkView
{
    // In seconds.
    const float LONGEST_FLIGHT = 3;
    /// <summary>
    /// Longer than GROUND_CHANGES, so that a hit at the end of a flight has its cell redrawn about
    /// 0.1 seconds before that flight counts as ended.
    /// </summary>
    const float AFTER_FLIGHT = 0.3f;
    const float LONGEST_CREATION = 1;
    const float GROUND_CHANGES = 0.2f;

    /// <summary>The share of the creation after which the ink lies on the stone.</summary>
    const float COVERED = 0.8f;

    [Injected] protected EffectsLayer _effects;
    [Injected] protected CellsLayer _grid;
    [Injected] protected IEventDispatcher _ed;

    // Inkwells

    public virtual void spill(InkwellSpawnData data, Action onComplete)
    {
        // Nothing hangs on the end of these effects: the flight below starts after its own fixed
        // delay.
        var showing = new Showing(this, "An inkwell", static () => { });
        foreach (var inkwell in data.inkwells)
            showing.play(0, ended =>
            {
                _effects.showConcreteEffect(ConcreteEffect.INKWELL_SPREAD, inkwell.posX, inkwell.posY, inkwell.level);
                ended();
            });
        Delayed.call2((float)InkwellGfx.INKWELL_SPREAD_DELAY, flySpot, data, onComplete);
    }

    protected virtual void flySpot(InkwellSpawnData data, Action onComplete)
    {
        var showing = new Showing(this, "Ink from an inkwell", onComplete);
        // The stones must be grouped by inkwell, data.count to each: with a count of 3, stones 0
        // to 2 come from inkwell 0 and stones 3 to 5 from inkwell 1.
        foreach (var (i, stone) in data.stones.Index())
            showing.play(LONGEST_FLIGHT, ended =>
                Delayed.call0(showEffectToStoneFromInkwell(data.inkwells[i / data.count], stone) + AFTER_FLIGHT, ended));
        showing.begun();
    }

    /// <returns>How long the ink flies, in seconds.</returns>
    protected virtual float showEffectToStoneFromInkwell(GameStone inkwell, GameStone stone) =>
        _effects.showInkEffectToStone(_grid.getPoint(inkwell.posX, inkwell.posY), stone, createInkEffect);

    protected virtual void createInkEffect(object? hit)
    {
        var stone = (GameStone)hit!;
        Delayed.call1(GROUND_CHANGES, updateInkCell, (List<Position>)[new(stone.posX, stone.posY)]);
        _effects.showConcreteEffect(ConcreteEffect.INK_CREATE_FROM_SPOT, stone.posX, stone.posY, stone.level);
    }

    // Stones

    public virtual void soakUp(List<GameCell> cells, Action onComplete)
    {
        Delayed.call1(GROUND_CHANGES, updateInkCell, cells.ConvertAll(static cell => new Position(cell.posX, cell.posY)));
        var showing = new Showing(this, "Ink on a stone", onComplete);
        foreach (var stone in cells.Select(static cell => cell.getStone()!))
            showing.play(LONGEST_CREATION, ended =>
            {
                var seconds = 0f;
                // If the effect throws, seconds is still 0 and the stone is redrawn without a
                // wait, so its ink doesn't stay unseen. Otherwise an effect of 0.5 seconds gives a
                // redraw after 0.4.
                try
                {
                    seconds = COVERED * _effects.showConcreteEffect(
                        ConcreteEffect.INK_ELEMENT_CREATE, stone.posX, stone.posY, stone.inkElementLevel);
                }
                finally
                {
                    Delayed.call1(seconds, showInkElement, stone);
                }
                Delayed.call0(seconds, ended);
            });
        showing.begun();
    }

    protected virtual void showInkElement(GameStone stone) => _ed.dispatchEvent(new GameEvent(GameEvent.UPDATE_STONES, stone));

    protected virtual void updateInkCell(List<Position> cells) => _ed.dispatchEvent(new GameEvent(GameEvent.UPDATE_CELLS, cells));
}
