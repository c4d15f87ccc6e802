/*
 * Plays the scene that stands between two maps and then asks for the next screen. The state data
 * choose the scene: no data give the comic, a speech gives Grandma's talk, and data without a
 * speech give nothing to load or build, so that start goes on at once. initUI pairs a container,
 * which plays the scene and reports its end to finishPlay, with a UI, which gets onSkip as its way
 * out. _finished lets the first of the two through, and both lead to QuenbyMapState.openNextMap.
 */
using com.morvane.pellatrove.analytics;
using injection;
using pellatrove;
using pellatrove.assets;
using pellatrove.domain.speak;
using pellatrove.loader;
using pellatrove.state;
using quenby.loader;
using quenby.ui.granny;
using quorlin.display;

namespace quenby.state;

/// <summary>A scene in Grandma's room between two maps. Asked for without any data, it is the opening comic.</summary>
public class QuenbyGrannyState : GameState
{
    public const string STATE_NAME = "granny_state";

    const string ROOM = QuenbyCoreLoader.GRANNY_STATE_LOCATION;

    [Injected] protected CoreLoader _coreLoader;

    protected GrannyStageContainerBase? _grannyContainer;
    protected GrannyStageUIBase? _grannyUI;

    /// <summary>The next screen is asked for.</summary>
    protected bool _finished;

    public override string stateName => STATE_NAME;
    public override DisplayObjectContainer container => ApplicationLayers.getInstance().mapLayer;
    public virtual bool isStartComix => _stateData == null;

    /// <summary>The long scene after the tenth level, which belongs to no location.</summary>
    public virtual bool isTenLevel => speech?.location == 0;

    SpeakData? speech => _stateData?.speakData;

    /// <summary>Nobody has anything to say: the game goes on at once.</summary>
    bool isEmpty => !isStartComix && speech == null;

    QuenbyCoreLoader loader => (QuenbyCoreLoader)_coreLoader;

    /// <summary>
    /// A speech of location 3 gives "fromLocation3"; data without a speech leave the number out.
    /// </summary>
    public virtual string getTrackerName() => isStartComix ? "firstComix" : $"fromLocation{speech?.location}";

    public override void initilizeLoad()
    {
        base.initilizeLoad();
        CategoryComix.trackComixInit(getTrackerName());
    }

    public override bool needLoad() => !isEmpty;

    public override CoreResourceLoader load()
    {
        loader.loadGrannyStateResources();
        foreach (var dish in speech?.dishs ?? []) loader.loadDishIcons($"{dish}");
        return loader.loader;
    }

    public override void lockStateAssets() => AssetManager.lockAsset(ROOM);

    public override void unlockStateAssets() => AssetManager.unlockAsset(ROOM);

    public override void initialize()
    {
        base.initialize();
        CategoryComix.trackComixLoaded(getTrackerName());
        // An empty scene builds no container and no UI, so stop has to allow for null in both.
        if (!isEmpty) initUI();
        // The containers start to play in their constructors, so an end reported before initUI
        // returns would be forgotten here. GrannyStageContainer therefore puts even a missing
        // animation off to a later call.
        _finished = false;
    }

    public virtual void initUI()
    {
        if (isStartComix)
        {
            _grannyUI = new GrannyStageComixUI();
            _grannyContainer = new GrannyComixStageContainer(this, _grannyUI);
        }
        else
        {
            _grannyUI = new GrannyStageUI(speech!);
            _grannyContainer = isTenLevel
                ? new GrannyStageTenLevelContainer(this, speech!, _grannyUI)
                : new GrannyStageContainer(this, speech!, _grannyUI);
        }
        container.addChild(_grannyContainer);
        container.addChild(_grannyUI);
        _grannyUI.initialise(onSkip);
    }

    public override void start()
    {
        base.start();
        if (isEmpty) finishPlay();
    }

    public override void stop()
    {
        base.stop();
        _grannyContainer?.removeFromParent(dispose: true);
        _grannyUI?.removeFromParent(dispose: true);
    }

    /// <summary>The scene has been played to its end.</summary>
    public virtual void finishPlay()
    {
        if (_finished) return;

        _finished = true;
        CategoryComix.trackComixFinish(getTrackerName());
        QuenbyMapState.openNextMap();
    }

    public virtual void onSkip()
    {
        if (_finished) return;

        _finished = true;
        // The container exists by now, because initUI hands this handler to the UI after it has
        // made the container.
        CategoryComix.trackComixSkip(getTrackerName(), _grannyContainer!.getPlayProgress());
        QuenbyMapState.openNextMap();
    }
}
