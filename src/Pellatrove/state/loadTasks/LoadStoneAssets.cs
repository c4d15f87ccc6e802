using injection;
using pellatrove.graphics;

namespace pellatrove.state.loadTasks;

/// <summary>Plans which pictures of the board are made ready: few for the player's first levels, the rest later.</summary>
public class LoadStoneAssets : AbstractLoadTask
{
    [Injected] protected StoneAssets _stoneAssets;

    public override double percents => 0.05;
    public override bool needLoad() => !_stoneAssets.fastConfigured || !_stoneAssets.fullCacheConfigured;

    public override void loadInternal()
    {
        if (_stoneAssets is { fastConfigured: true, fullCacheConfigured: false }) _stoneAssets.fullCacheConfigure();
        else
        {
            _stoneAssets.configure();
            _stoneAssets.fastConfigured = true;
            reportStage("PreloaderTaskLoadStoneAssets");
        }
        dispatchCompleteEvent();
    }

    public override void destroy() { }
}
