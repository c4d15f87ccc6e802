using com.morvane.pellatrove.analytics;
using corvant;
using corvant.data;
using corvant.easing;
using dorrel.console;
using injection;
using pellatrove.assets;
using pellatrove.loader;
using pellatrove.loader.nativeLoaders;
using pellatrove.loader.resourceDecoders;
using pellatrove.locale;
using pellatrove.quorlin.animation;
using pellatrove.ui.constructor.elements;
using pellatrove.windows.@base;
using pellatrove.windows.dialogManager.dialogWindowParams;
using quorlin.display;
using quorlin.text;
using BusEvent = vantex.events.Event;
using Event = quorlin.events.Event;

namespace pellatrove.ui.comix;

/// <summary>Plays a short film over the whole window. Without the film it is over at once.</summary>
public class ComixDialog : DialogWindowQuorlin
{
    public const string TEMPLATE_LANDSCAPE = "templateComics_landscape.json";
    public const string TEMPLATE_PORTRAIT = "templateComics_portrait.json";

    /// <summary>The size of all films.</summary>
    public const int MOVIE_WIDTH = 850, MOVIE_HEIGHT = 640;

    const string CHANNEL = "ComixUI";
    const float ROOM_BEFORE = 0.25f;

    /// <summary>Seconds until the film can be skipped, and in which the button appears.</summary>
    const float SKIP_DELAY = 1.5f, SKIP_APPEARS = 1;

    [Injected] protected CoreLoader _coreLoader;

    [Element("ButtonComicsSkip")] protected UIButton _skipButton;
    [Element("ButtonComicsSkip.tfLabel")] protected TextField _skipButtonLabel;

    protected Action? _completeShowCallback;
    protected string _id = "", _url = "";
    protected RigwellAnimationClip? _movie;
    protected Sprite? _movieContainer;

    /// <summary>Milliseconds.</summary>
    protected double _loadStartTime;

    bool _isLocked;

    public ComixDialog()
    {
        setAtlases(AtlasManager.uiAtlases);
        autoScale = true;
        _templateUnversal = UITemplateManager.screenTemplate(TEMPLATE_LANDSCAPE);
        _templatePortrait = UITemplateManager.screenTemplate(TEMPLATE_PORTRAIT);
        onResize(null);
    }

    public override string getDialogContainerName() => DialogWindowConstants.CONTAINER_TOP;

    public override void onUIInitialized()
    {
        base.onUIInitialized();
        _skipButton.visible = false;
        _skipButton.addEventListener(Event.TRIGGERED, onSkip);
        _skipButtonLabel.text = T.text("tutorial_btn_skip");
        addChildAt(_movieContainer = new Sprite(), 0);
    }

    public override void initialize()
    {
        var comix = (ComixDialogParams)_params!;
        (_completeShowCallback, _id, _url) = (comix.onComplete, comix.data.key, comix.data.swfName ?? "");
        AssetManager.lockAsset(_url);
        _isLocked = true;
        _loadStartTime = _repository.timeUtil.serverTimeMs;
        CategoryComix.trackComixInit(_id);
        if (AssetManager.getByName(_url) != null)
        {
            onLoad(null);
            return;
        }
        Cc.logch(CHANNEL, "Begin load comix url: " + _url);
        var film = new ResourceLoadParams { libId = _url, ignoreErrors = true };
        film.addDecoder(new GraphicsFactoryDecoder());
        _coreLoader.loader.addEventListener(BusEvent.COMPLETE, onLoad);
        _coreLoader.loader.addLibWithParams(_url, film);
        _coreLoader.loader.start();
    }

    public virtual void onLoad(BusEvent? @event)
    {
        _coreLoader.loader.removeEventListener(BusEvent.COMPLETE, onLoad);
        if (AssetManager.getByName(_url) is not { } library)
        {
            Cc.errorch(CHANNEL, "There is no film " + _url);
            close();
            return;
        }
        Cc.logch(CHANNEL, "library loaded!");
        if (library.isReady) onLibraryReady(null);
        else library.addEventListener(BusEvent.COMPLETE, onLibraryReady);
    }

    public virtual void onLibraryReady(BusEvent? @event)
    {
        Cc.logch(CHANNEL, "comix loaded!");
        var library = AssetManager.getByName(_url)!;
        library.removeEventListener(BusEvent.COMPLETE, onLibraryReady);
        CategoryComix.trackComixLoaded(_id);
        _movie = library.createRigwellAnimationClip(_id);
        if (_movie == null)
        {
            Cc.errorch(CHANNEL, $"{_url} has no film {_id}");
            close();
            return;
        }
        _movie.gotoAndPlay(_id, 1, onAnimationComplete);
        _movieContainer!.addChild(_movie);
        onResize(null);
        _skipButton.visible = true;
        _skipButton.alpha = 0;
        TweenLite.to(_skipButton, SKIP_APPEARS, new TweenLiteVars().prop("alpha", 1).delay(SKIP_DELAY).ease(Linear.easeNone));
    }

    public virtual void onAnimationComplete()
    {
        if (_closed) return;

        CategoryComix.trackComixFinish(_id);
        close();
    }

    public override bool onEscapeButtonClicked() => press(onSkip);

    public virtual void onSkip(Event? @event)
    {
        if (_closed || _movie == null) return;

        CategoryComix.trackComixSkip(_id, _movie.totalTime > 0 ? _movie.currentTime / _movie.totalTime : 0);
        Analytics.trackDesign(CategoryInterface.LEVEL_COMIX_SKIPPED, 1);
        onAnimationComplete();
    }

    /// <summary>The film is as large as the window allows. Beside and above it lies a quarter of the room that is left.</summary>
    public override void onResize(BusEvent? e)
    {
        base.onResize(e);
        if (_movieContainer == null) return;

        var (width, height) = (_repository.stageWidth, _repository.stageHeight);
        var dialogScale = (float)uiScale;
        var scale = MathF.Min((float)width / MOVIE_WIDTH, (float)height / MOVIE_HEIGHT) / dialogScale;
        _movieContainer.scaleX = _movieContainer.scaleY = scale;
        _movieContainer.x = (width / dialogScale - MOVIE_WIDTH * scale) * ROOM_BEFORE;
        _movieContainer.y = (height / dialogScale - MOVIE_HEIGHT * scale) * ROOM_BEFORE;
    }

    public override void openTween() => completeTweenOpen();

    public override void closeTween()
    {
        if (_closed) return;

        _closed = true;
        completeTweenClose();
    }

    public override void completeTweenClose()
    {
        base.completeTweenClose();
        _completeShowCallback?.Invoke();
    }

    public override void dispose()
    {
        _coreLoader?.loader.removeEventListener(BusEvent.COMPLETE, onLoad);
        TweenLite.killTweensOf(_skipButton);
        if (_isLocked) AssetManager.unlockAsset(_url);
        _isLocked = false;
        base.dispose();
    }
}
