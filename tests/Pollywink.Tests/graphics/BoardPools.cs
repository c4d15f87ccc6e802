using pellatrove.graphics;
using pellatrove.graphics.pools;
using Platform;
using pollywink.graphics;
using quorlin;
using quorlin.display;
using rigwell.objects;

namespace Pollywink.Tests.graphics;

/// <summary>A stage, and the pools of the board as they are shipped.</summary>
sealed class BoardPools : IDisposable
{
    public readonly Sprite root = new();
    public readonly PollywinkStoneAssets assets = new();

    public BoardPools()
    {
        CleanUp.start();
        _ = new Quorlin(root);
        ShippedPacks.open();
        assets.configure();
    }

    public int movingCount => Quorlin.current!.juggler.activeCount;

    public ArmatureData clipOf(string id) => ArmaturePool.createInstance(id).armature.armatureData;

    public void warmUp()
    {
        while (!ArmaturePool.ready)
            ArmaturePool.warmUpNext(30);
        while (!EffectsPool.ready)
            EffectsPool.warmUpNext(60);
    }

    public void run(float seconds)
    {
        for (; seconds > 0; seconds -= 0.05f)
            Host.Step(0.05f);
    }

    public void Dispose()
    {
        assets.destroy();
        CleanUp.forgetAll();
    }
}
