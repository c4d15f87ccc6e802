using pellatrove.ui;
using pellatrove.ui.constructor;
using pollywink.loader;

namespace pollywink.state.loadViews;

/// <summary>The picture of a page of help.</summary>
public class CombinationItem : UIConstructor
{
    public CombinationItem(string templateName)
    {
        setAtlases(AtlasManager.getInstance().getAtlases(PollywinkCoreLoader.STATE_LOADER_ATLAS));
        buildOrUpdateUI(UITemplateManager.getInstance().getTemplateData(PollywinkCoreLoader.STATE_LOADER_UI, templateName));
    }
}
