using dorrel.console;
using injection;
using pellatrove.assets;
using pellatrove.loader;
using vantex.events;

namespace pellatrove.state.loadTasks;

/// <summary>Loads the pictures of the board, which may be under way already.</summary>
public class LoadEffectsAtlasCore() : LibraryTask("PreloaderTaskLoadFieldCore")
{
    [Injected] protected CoreLoader _coreLoader;

    public override double percents => 0.3;
    public override bool needLoad() => AssetManager.getByName(CoreLoader.GFX) == null;
    public override void loadInternal() => waitFor(_coreLoader.loadFieldGfxCore());

    protected override void loadCompleteHandler(Event @event)
    {
        if (!_loader!.isFinished()) return;

        Cc.logch("GFX", "---- LoadEffectAtlas::loadComplete -- COMPLETE");
        base.loadCompleteHandler(@event);
    }
}
