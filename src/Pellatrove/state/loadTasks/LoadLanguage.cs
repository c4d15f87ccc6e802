using injection;
using pellatrove.loader;

namespace pellatrove.state.loadTasks;

/// <summary>Loads the texts in the player's language.</summary>
public class LoadLanguage() : LoaderTask("PreloaderTaskLoadLanguage")
{
    [Injected] protected CoreLoader _coreLoader;

    public override double percents => 0.05;
    public override bool needLoad() => _coreLoader.isNeedLoadLanguage();

    public override void loadInternal()
    {
        _coreLoader.loadLanguage();
        waitFor(_coreLoader.loader);
    }
}
