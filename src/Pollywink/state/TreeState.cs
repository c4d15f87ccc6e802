using injection;
using pellatrove;
using pellatrove.assets;
using pellatrove.domain;
using pellatrove.loader;
using pellatrove.location;
using pellatrove.sound;
using pellatrove.state;
using pellatrove.ui.components.scroll;
using pellatrove.ui.constructor;
using pollywink.loader;
using pollywink.ui.menu;
using pollywink.ui.tree;
using quorlin.display;
using quorlin.events;

namespace pollywink.state;

/// <summary>The screen with the tree of cats. A touch on a cat opens the map of its location.</summary>
public class TreeState : GameState
{
    public const string STATE_NAME = TREE_STATE;

    [Injected] protected CoreLoader _coreLoader;
    [Injected] protected LocationFactory _locationFactory;
    [Injected] protected IInjector _injector;

    protected readonly DisplayObjectContainer quorlinContainer = ApplicationLayers.getInstance().treeLayer;
    protected UIScrollController? _scrollController;
    protected TreeUI? treeCats;
    protected PollywinkTreeMenuQuorlin? _menu;

    /// <summary>Which part of the tree a narrow window shows.</summary>
    protected virtual float viewX => treeCats!.getHighestCatsX();

    public override string stateName => STATE_NAME;
    public override DisplayObjectContainer container => quorlinContainer;
    public override UIOrientation? ui => _menu;

    public virtual bool isCatClickForbidden { get; protected set; }
    public virtual UIScrollController scrollController => _scrollController!;
    public virtual PollywinkTreeMenuQuorlin? menu => _menu;

    public override bool needLoad() => !_coreLoader.treeStateReady;

    public override CoreResourceLoader? load()
    {
        if (needLoad()) _coreLoader.loadTreeCore();
        return _coreLoader.loader;
    }

    public override void lockStateAssets()
    {
        AssetManager.lockAsset(PollywinkCoreLoader.TREECATS_ATLAS_QUORLIN);
        AssetManager.lockAsset(PollywinkCoreLoader.TREECATS_UI_QUORLIN);
    }

    public override void unlockStateAssets()
    {
        AssetManager.unlockAsset(PollywinkCoreLoader.TREECATS_ATLAS_QUORLIN);
        AssetManager.unlockAsset(PollywinkCoreLoader.TREECATS_UI_QUORLIN);
        _coreLoader.unloadTreeCore();
    }

    public override void initialize()
    {
        base.initialize();
        _scrollController = new UIScrollController { hasClipRect = false };
        _scrollController.manualInit();
        quorlinContainer.addChild(_scrollController);
        _scrollController.addEventListener(Event.CHANGE, onScrollCallBack);
        initTree();
        resizeScrollController();
        createAndAddMenuUI();
    }

    public virtual void initTree()
    {
        treeCats = new TreeUI(this);
        scrollController.container.addChild(treeCats);
        _injector.injectInto(treeCats);
        treeCats.completeCallback = completeInitTreeHandler;
        treeCats.init();
    }

    public virtual void completeInitTreeHandler() => treeCats?.completeCallback = null;

    public virtual void createAndAddMenuUI() => _menu = new PollywinkTreeMenuQuorlin();

    public override void start()
    {
        base.start();
        scrollController.activate();
        _menu?.update();
        treeCats!.update();
        _soundManager.playMusic(Sounds.MAIN_THEME);
        resize();
    }

    public override void stop()
    {
        base.stop();
        _scrollController?.removeFromParent(true);
        _menu?.dispose();
        (_scrollController, treeCats, _menu) = (null, null, null);
    }

    public override void resize()
    {
        if (_scrollController == null) return;

        resizeScrollController();
        _scrollController.setScrollTo(viewX, treeCats!.getHighestCatsY(), false);
        updatePortraits();
    }

    public virtual void openLocation(int number)
    {
        if (!treeCats!.touchable) return;

        treeCats.touchable = false;
        dispatchEvent(new StateEvent(
            StateEvent.REQUEST_STATE, MAP_STATE, new GameStateData { location = LocationManager.getLocationById(number) }));
    }

    public virtual void onScrollCallBack(Event @event) => updatePortraits();

    /// <summary>Only cats that can be seen are there.</summary>
    public virtual void updatePortraits()
    {
        if (treeCats == null) return;

        foreach (var cat in treeCats.scrollableItems)
        {
            if (cat.tileBounds.intersects(scrollController.currentPosition)) cat.show();
            else cat.hide();
        }
    }

    /// <summary>The tree fills the window, and can be scrolled where it is larger.</summary>
    protected void resizeScrollController()
    {
        var template = treeCats!.currentTemplate!;
        var (stageWidth, stageHeight) = (Repository.getInstance().stageWidth, Repository.getInstance().stageHeight);
        float width = template.canvasWidth, height = template.canvasHeight;
        var scale = Math.Max(stageWidth / width, stageHeight / height);
        quorlinContainer.scaleX = quorlinContainer.scaleY = scale;
        scrollController.viewportSetTo(0, scrollController.viewPort.y, stageWidth / scale, stageHeight / scale);
        scrollController.updateContentSize(width, height);
    }
}
