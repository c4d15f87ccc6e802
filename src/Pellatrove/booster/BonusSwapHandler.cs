using pellatrove.game;
using pellatrove.game.commands;
using pellatrove.game.replay;
using pellatrove.graphics;
using pellatrove.graphics.events;
using pellatrove.sound;
using vantex.events;

namespace pellatrove.booster;

/// <summary>Swaps any two stones of the board.</summary>
public class BonusSwapHandler : BonusHandler
{
    protected GameStone? _firstStone, _secondStone;

    public override string? cursor => CursorManager.SWAP_CURSOR;

    public override bool prepare(BoosterController controller)
    {
        _fieldWrapper.unselectStones();
        _ed.dispatchEvent(new GameEvent(GameEvent.DEACTIVATE_INTERACTION, true));
        _ed.addEventListener(InteractiveStoneMouseEvent.RAW_CLICK, stoneClickHandler);
        return base.prepare(controller);
    }

    public virtual void stoneClickHandler(Event @event)
    {
        if (((InteractiveStoneMouseEvent)@event).cell.stone is not { } stone || !stone.isMovable() || isAlike(stone, _firstStone)) return;

        ReplayRecorder.getInstance().boosterActivate(stone);
        if (_firstStone == null)
        {
            _firstStone = stone;
            _soundManager.playSound(Sounds.SWAP_CLICK);
            addAnimationToWrapper(_stoneLayer.getStoneWrapper(stone));
            return;
        }
        _secondStone = stone;
        stopListening();
        _controller?.useApply();
    }

    /// <summary>The board would stay as it is.</summary>
    static bool isAlike(GameStone stone, GameStone? other) =>
        (stone.getStoneType(), stone.effect, stone.getLevel(), stone.mark, stone.mirrored)
        == (other?.getStoneType(), other?.effect, other?.getLevel(), other?.mark, other?.mirrored);

    public override void handle()
    {
        if (_firstStone != null && _secondStone != null)
        {
            _ed.dispatchEvent(new BoosterSwapEvent(BoosterSwapEvent.BOOSTER_SWAP, _firstStone, _secondStone));
            _soundManager.playSound(getSound());
            addAnimationToWrapper(_stoneLayer.getStoneWrapper(_secondStone));
        }
        _controller?.useEnd();
        clearSelected();
        (_firstStone, _secondStone) = (null, null);
    }

    public virtual string getSound() => Sounds.SWAP_ACTION;

    public override void cancel()
    {
        BoosterSwapCommand.unmark(_firstStone, _stoneLayer);
        _ed.dispatchEvent(new GameEvent(GameEvent.ACTIVATE_INTERACTION));
        stopListening();
        base.cancel();
        _fieldWrapper.unselectStones();
        _firstStone = null;
    }

    /// <summary>The mark goes when the stones have been swapped.</summary>
    protected virtual void addAnimationToWrapper(StoneWrapper? wrapper)
    {
        if (wrapper == null) return;

        _stoneLayer.wrapperToTop(wrapper);
        var marker = EffectsPool.getFromPool(StoneAssets.STONE_SELECTED_GRAPHICS, loop: true);
        marker.name = BoosterSwapCommand.BOOSTER_MARK_NAME;
        wrapper.addChild(marker);
    }

    void stopListening() => _ed.removeEventListener(InteractiveStoneMouseEvent.RAW_CLICK, stoneClickHandler);
}
