using dorrel.console;
using injection;
using pellatrove.assets;
using pellatrove.booster;
using pellatrove.graphics.layers;

namespace pollywink.booster;

/// <summary>A cat comes up beside the stone and brings the blast.</summary>
public class PollywinkBonusWandHandler : BonusWandHandler
{
    [Injected] protected CellsLayer _cells;

    /// <summary>None while no cat is there.</summary>
    protected Wand? wand;

    public override void handle()
    {
        wand = createWand();
        if (wand != null && _coords != null && _stone != null)
        {
            wand.setTarget(_cells.localToGlobal(_coords), _stone);
            (wand.completeCallback, wand.explosionReadyCallback) = (onWandComplete, onReadyForExplosion);
            wand.show();
            base.handle();
            return;
        }
        base.handle();
        onReadyForExplosion();
        onWandComplete();
    }

    public virtual Wand? createWand() =>
        AssetManager.common?.createRigwellAnimationClip(Wand.ARMATURE, typeof(Wand)) as Wand;

    public virtual void onReadyForExplosion()
    {
        Cc.debugch(CHANNEL, "wand::readyForExplosion");
        useWand();

        // The board may rest before the cat has gone, and then the player may move.
        _fieldWrapper.disableBoosterMode();
    }

    public virtual void onWandComplete()
    {
        Cc.debugch(CHANNEL, "wand::wandComplete;", _controller != null);
        _controller?.useEnd();
    }

    public override void clear()
    {
        base.clear();
        if (wand == null) return;

        (wand.completeCallback, wand.explosionReadyCallback) = (null, null);
        wand.clear();
        wand = null;
    }

    public override void pause() => wand?.pause();
    public override void resume() => wand?.resume();
}
