/*
 * Each wave lifts a stone's wrapper to the top and lists it in _movedStones; a delayed call, or
 * stopTimer if that comes first, takes it off the list and puts it back.
 */
using injection;
using pellatrove.game;
using pellatrove.game.selector;
using pellatrove.graphics.layers;

namespace pellatrove.graphics.fish;

/// <summary>Lets ice creams that no hint points at wave, above the other stones.</summary>
public class IceCreamAnimations : FieldAnimations
{
    public const int DELAY_CRAFT = 4;

    [Injected] protected HintsLayer _hintsLayer;

    protected readonly List<StoneWrapper> _movedStones = [];

    protected override IStoneSelector condition => new ICE_CREAM_NO_HINT(_hintsLayer);

    public override float getDelay() => DELAY_CRAFT;

    public override void stopTimer()
    {
        base.stopTimer();
        Delayed.killCallsTo1(wrapperToDefault);
        // Goes over a copy, since wrapperToDefault removes from the list, and a foreach over the
        // list itself would then throw.
        foreach (var wrapper in _movedStones.ToArray()) wrapperToDefault(wrapper);
    }

    public override bool availablePlay(GameStone stone, StoneWrapper wrapper) =>
        stone.getBlockersLevel() == 0 && wrapper.parent == _stones.getDefaultLayer(wrapper.defaultLayer);

    public override void playView(StoneWrapper wrapper)
    {
        var seconds = (float)wrapper.view!.playEffect();
        _stones.wrapperToTop(wrapper);
        _movedStones.Add(wrapper);
        Delayed.call1(seconds, wrapperToDefault, wrapper);
    }

    public virtual void wrapperToDefault(StoneWrapper wrapper)
    {
        _movedStones.Remove(wrapper);
        // The wrapper may have lost its stone while it waited; then it only leaves the list.
        if (wrapper.stone != null) _stones.wrapperToDefault(wrapper);
    }
}
