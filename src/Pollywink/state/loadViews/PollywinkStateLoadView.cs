using corvant;
using corvant.data;
using pellatrove;
using pellatrove.assets;
using pellatrove.domain;
using pellatrove.game;
using pellatrove.misc;
using pellatrove.state;
using pellatrove.state.loadViews;
using pollywink.loader;
using pollywink.preloader;
using quorlin.display;
using quorlin.events;
using quorlin.textures;

namespace pollywink.state.loadViews;

/// <summary>Covers the window while a screen loads, and explains something before a level.</summary>
/// <remarks>
/// Behind the bar the player sees the screen that he leaves, out of focus and a little darker: nobody who comes from a night is
/// dazzled. A painting stands there when he leaves none.
/// </remarks>
public class PollywinkStateLoadView : ILoadView
{
    /// <summary>The bar is as large as on a painting of this size, and this far from its lower edge.</summary>
    const float PAINTING_WIDTH = 1280, PAINTING_HEIGHT = 800, BAR_BOTTOM = 70;

    /// <summary>What is left of a screen's light.</summary>
    const uint DUSK = 0xB4B4B4;

    /// <summary>Seconds in which all of it appears, and in which it fades over a screen that can be used already.</summary>
    const float APPEAR_TIME = 0.15f, FADE_TIME = 0.3f;

    /// <summary>Seconds in which the player can read a page before he first plays a level, however fast it loads. A touch ends them.</summary>
    const float READING = 3;

    /// <summary>Seconds before a page appears that nobody is given time to read.</summary>
    const float PATIENCE = 1;

    protected readonly Sprite loaderContainer = new();
    protected ValueMap? helpConfig;
    protected Image? back;
    protected PollywinkStateLoadHelp? help;
    protected PollywinkQuorlinProgressBar? progressBar;
    protected GameState state;
    protected StateManager stateManager;

    bool _isReading, _leavesScreen;

    public virtual StateManager manager { set => stateManager = value; }
    public virtual bool progressVisible { set => progressBar?.visible = value; }

    public virtual void initialize()
    {
        helpConfig = AssetManager.getObject(PollywinkCoreLoader.HELP_CONFIG) as ValueMap;
        initView();
        resize();
    }

    public virtual void setStates(GameState? oldState, GameState newState) =>
        (state, _leavesScreen) = (newState, oldState is { initialized: true });

    public virtual void updateProgress(int value)
    {
        if (progressBar == null) return;

        var progress = value / 100f;
        TweenLite.to(progressBar, Math.Max(progress - (float)progressBar.progress, 0), new TweenLiteVars().prop("progress", progress));
    }

    public virtual bool checkNeedHelp(GameState state) => state.stateName is GameState.LEVEL_STATE or GameState.TUTORIAL_LEVEL;

    /// <summary>The picture covers the window, whatever its shape.</summary>
    public virtual void resize()
    {
        if (back?.texture is not { } picture || progressBar == null) return;

        var screen = Repository.getInstance();
        var (width, height) = (screen.stageWidth, screen.stageHeight);
        var scale = Math.Max(width / picture.width, height / picture.height);
        back.scaleX = back.scaleY = scale;
        (back.x, back.y) = ((width - picture.width * scale) / 2, (height - picture.height * scale) / 2);

        scale = Math.Max(width / PAINTING_WIDTH, height / PAINTING_HEIGHT);
        progressBar.fit(scale, width);
        (progressBar.x, progressBar.y) = ((width - progressBar.width) / 2, height - BAR_BOTTOM * scale);
    }

    public virtual void startView(Action? onComplete) => onComplete?.Invoke();

    /// <summary>What loads at once waits for the picture. It would spring up behind the dialogs of the old screen.</summary>
    public virtual void preStateView(Action? onComplete)
    {
        if (loaderContainer.alpha < 1) Delayed.call1(0, preStateView, onComplete);
        else onComplete?.Invoke();
    }

    /// <summary>Dialogs of the old screen close behind the picture. They would flash up once more over the new one.</summary>
    public virtual void endView(Action? onComplete)
    {
        if (_isReading || Repository.getInstance().dialogManager.currentWindow() is { closed: true })
        {
            Delayed.call1(0, endView, onComplete);
            return;
        }
        stopView();
        onComplete?.Invoke();
        loaderContainer.touchable = false;
        if (progressBar != null)
        {
            // Dialogs of the new screen open beneath it.
            progressBar.progress = 1;
            TweenLite.to(progressBar, APPEAR_TIME, new TweenLiteVars().prop("alpha", 0));
        }
        TweenLite.to(loaderContainer, FADE_TIME, new TweenLiteVars().prop("alpha", 0).onComplete(() => loaderContainer.removeFromParent(true)));
    }

    /// <summary>Its picture stays for what loads instead.</summary>
    public virtual void killView()
    {
        if (back != null) layer.addChild(back);
        stopView();
        loaderContainer.removeFromParent(true);
    }

    protected virtual void initView()
    {
        back = layer.children.OfType<Backdrop>().FirstOrDefault();
        layer.addChild(loaderContainer);
        if (back != null)
        {
            loaderContainer.addChild(back);
        }
        else if (_leavesScreen)
        {
            // The frame in which the player leaves has enough to do.
            loaderContainer.alpha = 0;
            Delayed.call0(0, showLeftScreen);
        }
        else
        {
            var pictures = EmbedManager.getInstance();
            loaderContainer.addChild(back = new Backdrop(pictures.getTexture(PollywinkCoreLoader.LOADER_BACK) ?? pictures.getMissingTexture()));
        }
        if (chooseHelp() is > 0 and var page)
        {
            loaderContainer.addChild(help = new PollywinkStateLoadHelp(page, helpConfig!["frames"] as ValueMap));
            if (Repository.getInstance().user.findLevel(level) is not { attempts: > 0 }) beginReading();
            else
            {
                help.alpha = 0;
                TweenLite.to(help, APPEAR_TIME, new TweenLiteVars().prop("alpha", 1).delay(PATIENCE));
            }
        }
        progressBar = new PollywinkQuorlinProgressBar { name = "_progressBar", progress = 0 };
        loaderContainer.addChild(progressBar);
    }

    protected virtual void stopView()
    {
        Delayed.killCallsTo(preStateView);
        Delayed.killCallsTo(endView);
        Delayed.killCallsTo(showLeftScreen);
        endReading();
        foreach (var part in new DisplayObject?[] { loaderContainer, progressBar, help }) TweenLite.killTweensOf(part);
    }

    void showLeftScreen()
    {
        back = new Backdrop(QuorlinTexture.fromBitmapData(ScreenshotExtension.makeBackdrop())) { color = DUSK };
        loaderContainer.addChildAt(back, 0);
        resize();
        TweenLite.to(loaderContainer, APPEAR_TIME, new TweenLiteVars().prop("alpha", 1));
    }

    static BaseLayer layer => ApplicationLayers.getInstance().stateLoaderLayer;
    static int level => LevelName.numberOf(Repository.getInstance().selectedLevel);

    void beginReading()
    {
        _isReading = true;
        loaderContainer.addEventListener(TouchEvent.TOUCH, onTouch);
        Delayed.call0(READING, endReading);
    }

    void endReading()
    {
        _isReading = false;
        loaderContainer.removeEventListener(TouchEvent.TOUCH, onTouch);
        Delayed.killCallsTo(endReading);
    }

    void onTouch(Event @event)
    {
        if (((TouchEvent)@event).getTouch(loaderContainer, TouchPhase.ENDED) != null) endReading();
    }

    /// <returns>0 for no page.</returns>
    int chooseHelp()
    {
        if (helpConfig == null || !checkNeedHelp(state)) return 0;

        var pages = (helpConfig["missions"] as List<object?>)?.OfType<ValueMap>() ?? [];
        if (pages.FirstOrDefault(page => number(page, "lv") == level) is { } own) return number(own, "frame");

        var others = helpConfig["empty"] as ValueMap;
        return Random.Shared.Next(number(others, "fromFrame"), number(others, "toFrame") + 1);
    }

    static int number(ValueMap? data, string key) => data?[key] is double value ? (int)value : 0;

    /// <summary>Its texture goes with it.</summary>
    sealed class Backdrop(QuorlinTexture picture) : Image(picture)
    {
        public override void dispose()
        {
            texture!.dispose();
            base.dispose();
        }
    }
}
