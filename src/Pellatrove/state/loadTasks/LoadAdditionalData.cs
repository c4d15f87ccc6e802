using injection;
using pellatrove.loader;

namespace pellatrove.state.loadTasks;

/// <summary>Loads what all screens share.</summary>
public class LoadAdditionalData() : LoaderTask("PreloaderTaskLoadAddData")
{
    [Injected] protected CoreLoader _coreLoader;

    public override double percents => 0.3;
    public override bool needLoad() => !_coreLoader.commonCoreReady;

    public override void loadInternal()
    {
        _coreLoader.loadCommonData();
        waitFor(_coreLoader.loader);
    }
}
