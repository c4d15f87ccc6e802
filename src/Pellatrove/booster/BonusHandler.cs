using injection;
using pellatrove.domain.billingItem;
using pellatrove.game;
using pellatrove.game.controllers;
using pellatrove.graphics;
using pellatrove.graphics.layers;
using pellatrove.sound;
using vantex.events;

namespace pellatrove.booster;

/// <summary>The base of all boosters: lets the player aim at a stone.</summary>
public class BonusHandler : IBoosterHandler
{
    /// <summary>How bright the edge of the board is while the player aims, and the seconds in which it gets so.</summary>
    const float GLOW = 0.5f, GLOW_SECONDS = 0.3f;

    [Injected] protected StoneLayer _stoneLayer;
    [Injected] protected SelectedLayer _selectedLayer;
    [Injected] protected SoundManager _soundManager;
    [Injected] protected FlowerController _flowerController;
    [Injected] protected FieldFlow _flow;

    protected IEventDispatcher _ed;
    protected FieldWrapper _fieldWrapper;

    /// <summary>None while the booster isn't used.</summary>
    protected BoosterController? _controller;

    bool _isAiming;

    public virtual string? cursor => null;
    public virtual string? activateSound => Sounds.BOOST_ACTIVATION;
    public virtual string boosterName { get; set; } = "";
    public virtual IEventDispatcher ed { set => _ed = value; }
    public virtual FieldWrapper fieldWrapper { set => _fieldWrapper = value; }
    public virtual BillingItem? associatedBillingItem { get; set; }

    public virtual bool prepare(BoosterController controller)
    {
        _controller = controller;
        _selectedLayer.createSelecter(SelectedLayer.BOOSTER_SELECTION);
        _selectedLayer.startFollow();
        _isAiming = true;
        _fieldWrapper.fadeGlowIn(GLOW_SECONDS, GLOW);
        return true;
    }

    public virtual void handle() => clearSelected();

    public virtual void cancel()
    {
        clearSelected();
        _controller?.useEnd();
    }

    public virtual void clear()
    {
        clearSelected();
        (_controller, associatedBillingItem) = (null, null);
    }

    public virtual void pause() { }
    public virtual void resume() { }

    /// <summary>The player no longer aims. Afterwards, the mark is that of the stone which he chooses.</summary>
    public virtual void clearSelected()
    {
        if (!_isAiming) return;

        _isAiming = false;
        _selectedLayer.createSelecter(SelectedLayer.DEFAULT_SELECTION);
        _selectedLayer.stopFollow();
        _fieldWrapper.fadeGlowOut(GLOW_SECONDS);
    }

    /// <summary>The booster takes also what nothing else could, unless something covers it.</summary>
    protected static void makeDestructible(GameStone stone)
    {
        if (!stone.isAmber && !stone.isNet && !stone.isSand && !stone.isInkElement) stone.destructibleSwipe = true;
    }

    /// <summary>What explodes now goes on like any move.</summary>
    protected void explode(List<GameStone> stones, params List<Combination> combinations)
    {
        _flowerController.removeRandomFlowerColor(stones);
        _flow.explode(combinations);
    }
}
