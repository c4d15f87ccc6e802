using pellatrove.domain.singleton;
using pellatrove.graphics;
using pellatrove.windows.dialogManager.blocker;
using quorlin.display;

namespace pellatrove;

/// <summary>Everything that the game shows, one layer for each kind, the lowest first.</summary>
public class ApplicationLayers : DisplayObjectContainer, ISingleton
{
    static ApplicationLayers? _instance;

    public readonly FieldRoot fieldLayer = new();
    public readonly BaseLayer mapLayer = new("LayerMap");
    public readonly BaseLayer treeLayer = new("LayerTree");
    public readonly BaseLayer uiLayer = new("LayerUI");
    public readonly BaseLayer tutorialLayer = new("LayerTutorialView");
    public readonly BlockerManager clickBlocker = new();
    public readonly BaseLayer dialogLayer = new("LayerDialogs");
    public readonly BaseLayer tutorialLayerTop = new("LayerTutorialViewTop");
    public readonly BaseLayer stateLoaderLayer = new("LayerStateLoader");
    public readonly BaseLayer dialogLayerTop = new("LayerDialogsTop");
    public readonly BaseLayer accrualEffectsLayer = new("LayerAccrualEffects");
    public readonly BaseLayer hintsLayer = new("LayerHints");

    public ApplicationLayers()
    {
        name = "ApplicationLayers";
        foreach (var layer in new DisplayObject[]
        {
            fieldLayer, mapLayer, treeLayer, uiLayer, tutorialLayer, clickBlocker, dialogLayer, tutorialLayerTop, stateLoaderLayer,
            dialogLayerTop, accrualEffectsLayer, hintsLayer,
        })
            addChild(layer);
        SingletonManager.getInstance().addSingleton(this);
    }

    public static ApplicationLayers getInstance() => _instance ??= new ApplicationLayers();

    public virtual void destroy() => _instance = null;
}
