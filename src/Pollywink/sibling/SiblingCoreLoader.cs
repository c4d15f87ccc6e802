using pellatrove.assets;
using pollywink.loader;
using quenby.loader;

namespace pollywink.sibling;

/// <summary>Loads also this game's pages of help: the sibling shows them before its levels.</summary>
class SiblingCoreLoader : QuenbyCoreLoader
{
    public override void loadCommonData()
    {
        base.loadCommonData();
        loadLayouts(PollywinkCoreLoader.STATE_LOADER_UI);
        loadGraphics(PollywinkCoreLoader.STATE_LOADER_ATLAS);
        if (AssetManager.getObject(PollywinkCoreLoader.HELP_CONFIG) == null)
            _loader.addLib(PollywinkCoreLoader.HELP_CONFIG, PollywinkCoreLoader.HELP_CONFIG, _jsonDecoder);
    }

    /// <summary>There are no pictures of mechanics to show before a level.</summary>
    public override void loadPreviewMechanicGFX() { }
}
