using injection;
using pellatrove.game;
using pellatrove.game.selector;
using pellatrove.misc;
using quorlin.display;
using vantex.geom;

namespace pellatrove.graphics.layers;

/// <summary>Lets a few stones blink now and then while the board waits for the player.</summary>
public class FlareLayer() : BaseLayer(LayersSortOrder.LAYER_FIELD_FLARE)
{
    /// <summary>Seconds from one time to the next.</summary>
    public const int DELAY_SEC = 3;

    /// <summary>The most stones at a time.</summary>
    public const int MAX_FLARE = 3;

    const float BETWEEN_STONES = 0.5f;

    [Injected] protected CellsLayer _grid;
    [Injected] protected GameField _field;

    [AfterInjection]
    public virtual void initilize() => touchable = false;

    public virtual void startTimer() => resetTimer();

    public virtual void stopTimer()
    {
        Delayed.killCallsTo(onTick);
        clear();
    }

    public virtual void resetTimer()
    {
        Delayed.killCallsTo(onTick);
        Delayed.call0(DELAY_SEC, onTick);
    }

    /// <summary>In a move the stones are not yet where the board has them.</summary>
    public virtual void onTick()
    {
        if (_field.active) showHint();
        resetTimer();
    }

    public virtual void showHint()
    {
        clear();
        List<GameStone> chosen = [];
        ArrayUtils.fillRandomVec(
            _field.selectStones(StoneSelector.MOVABLE_FOR_BLINK, SelectType.ACTIVE_FIELD), chosen, MAX_FLARE, null);
        for (var i = 0; i < chosen.Count; i++) Delayed.call1(i * BETWEEN_STONES, addHintDelayed, chosen[i]);
    }

    /// <summary>The stone may be gone by now.</summary>
    public virtual void addHintDelayed(GameStone stone)
    {
        if (_field.active && _field.getStone(stone.posX, stone.posY) == stone) addHint(_grid.getPoint(stone.posX, stone.posY));
    }

    public virtual void addHint(Point position)
    {
        var blink = EffectsPool.getFromPool(StoneAssets.STONE_BLINK);
        (blink.x, blink.y) = (position.x, position.y);
        addChild(blink);
    }

    public virtual void clear()
    {
        Delayed.killCallsTo1(addHintDelayed);
        removeChildren(dispose: true);
    }

    public override void dispose()
    {
        if (mDisposed) return;

        stopTimer();
        base.dispose();
    }
}
