using pellatrove.graphics;

namespace pellatrove.state.loadTasks;

/// <summary>Makes the effects of the board ready.</summary>
public class WarmUpEffectPool() : WarmUpTask("PreloaderTaskWarmUpEffectPool")
{
    public const int COUNT_PER_FRAME = 60;

    public override double percents => 0.1;
    protected override bool isReady => EffectsPool.ready;

    protected override double warmUpNext()
    {
        EffectsPool.warmUpNext(COUNT_PER_FRAME);
        return (double)EffectsPool.warmedUpCount / EffectsPool.totalCount;
    }
}
