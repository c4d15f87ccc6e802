using pellatrove.graphics.pools;

namespace pellatrove.state.loadTasks;

/// <summary>Makes the stones ready.</summary>
public class WarmUpArmaturePool() : WarmUpTask("PreloaderTaskWarmUpStonesPool")
{
    public const int COUNT_PER_FRAME = 30;

    public override double percents => 0.3;
    protected override bool isReady => ArmaturePool.ready;

    protected override double warmUpNext()
    {
        ArmaturePool.warmUpNext(COUNT_PER_FRAME);
        return (double)ArmaturePool.warmedUpCount / ArmaturePool.totalCount;
    }
}
