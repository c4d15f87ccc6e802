using System.Globalization;
using injection;
using pellatrove.misc;
using pellatrove.ui;
using pellatrove.ui.constructor;
using pellatrove.ui.constructor.data;
using pollywink.loader;
using quorlin.display;

namespace pollywink.state.loadViews;

/// <summary>A page that explains something while a level loads.</summary>
public class PollywinkStateLoadHelp : UIOrientation
{
    public static readonly string TEMPLATE_NAME = "HelpDialog.json";

    [Element("PopupCanvas.ContainerItems")] protected DisplayObjectContainer _imageContainer;

    protected readonly ValueMap? frameConfig;

    /// <param name="frames">The pages by their numbers. One that isn't there stays empty.</param>
    public PollywinkStateLoadHelp(int page, ValueMap? frames)
    {
        frameConfig = frames?[page.ToString(CultureInfo.InvariantCulture)] as ValueMap;
        if (frameConfig == null) return;

        autoScale = true;
        setAtlases(AtlasManager.getInstance().getAtlases(PollywinkCoreLoader.STATE_LOADER_ATLAS));
        onResize(null);
    }

    public override TemplateData? getTemplateSocialLandscape() => frameConfig == null
        ? null
        : UITemplateManager.getInstance().getTemplateData(PollywinkCoreLoader.STATE_LOADER_UI, TEMPLATE_NAME);

    public override void onUIInitialized()
    {
        base.onUIInitialized();
        _imageContainer.addChild(new CombinationItem(frameConfig!));
    }
}
