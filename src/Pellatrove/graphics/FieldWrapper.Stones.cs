using injection;
using pellatrove.domain;
using pellatrove.game;
using pellatrove.game.selector;
using pellatrove.graphics.layers;
using pellatrove.sound;
using Delayed = pellatrove.game.Delayed;

namespace pellatrove.graphics;

/// <remarks>This part shows the stones.</remarks>
public partial class FieldWrapper
{
    /// <summary>Seconds between the sound of a shuffle and its beginning.</summary>
    const float BEFORE_SHUFFLE = 0.1f;

    [Injected] protected StoneLayer _stones;
    [Injected] protected SelectedLayer _selectedLayer;
    [Injected] protected FlareLayer _flare;

    public StoneLayer stones => _stones;
    public SelectedLayer selectedLayer => _selectedLayer;

    void addStones()
    {
        for (var x = 0; x < _field.width; x++)
            for (var y = 0; y < _field.height; y++)
            {
                if (_field.getStone(x, y) is not { } stone) continue;
                _field.mirrorUpdateStone(stone);
                _stones.addStone(stone);
            }
    }

    /// <summary>Shows all stones as the board has them.</summary>
    public virtual void updateStones()
    {
        foreach (var stone in _field.selectStones(StoneSelector.ALL, SelectType.ACTIVE_FIELD)) _stones.updateStone(stone);
    }

    public virtual void unselectStones() => (_stones as InteractiveStoneLayer)?.removeSelection();

    /// <summary>Clicks choose what a booster hits.</summary>
    public virtual void enableBoosterMode() => setBoosterMode(true);

    public virtual void disableBoosterMode() => setBoosterMode(false);

    void setBoosterMode(bool value)
    {
        if (_stones is InteractiveStoneLayer touched) touched.isBoosterMode = value;
    }

    // The board has shuffled its stones already; on the screen they whirl together, change, and go to their new cells.

    public virtual void shuffleStones(Action callback)
    {
        Repository.getInstance().soundManager.playSound(Sounds.SHUFFLE);
        _flare.stopTimer();
        Delayed.call1(BEFORE_SHUFFLE, gatherStones, callback);
    }

    void gatherStones(Action callback) => shuffle(reverse: false, () =>
    {
        updateStones();
        shuffle(reverse: true, () =>
        {
            _flare.startTimer();
            callback();
        });
    });

    void shuffle(bool reverse, Action callback) => _stones.shuffleStones(
        _field.selectStones(StoneSelector.SHUFFLE_STONES, SelectType.ACTIVE_FIELD), reverse, _shuffleRect, callback);
}
