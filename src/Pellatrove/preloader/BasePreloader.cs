using System.Reflection;
using pellatrove.domain;
using pellatrove.game;
using quorlin;
using quorlin.display;
using quorlin.errors;

namespace pellatrove.preloader;

/// <summary>The first picture of the game, with a bar that fills until a screen comes; and the one who makes the application.</summary>
public abstract partial class BasePreloader : NativePreloader
{
    /// <summary>The size for which the picture is drawn.</summary>
    public static double SWF_WIDTH = 850, SWF_HEIGHT = 640;

    /// <summary>From the lower edge to the top of the bar.</summary>
    const double BAR_HEIGHT = 50;

    protected static double _loadTimer;

    /// <summary>None when the game was started without one.</summary>
    protected static BasePreloader? _instance;

    protected DisplayObjectContainer? _root;
    protected Sprite? _container;
    protected BaseQuorlinProgressBar? _progressBar;
    protected object? _application;
    protected double _currentProgress;
    protected Image? _back, _logo;

    protected BasePreloader()
    {
        _instance = this;
        (SWF_WIDTH, SWF_HEIGHT) = (swfWidth, swfHeight);
    }

    /// <summary>The full name of the application's class, in the project of the preloader's.</summary>
    public virtual string mainClassName => throw new AbstractMethodError();
    public virtual double swfWidth => throw new AbstractMethodError();
    public virtual double swfHeight => throw new AbstractMethodError();

    /// <summary>Seconds by the clock on the wall, which goes on while the computer sleeps.</summary>
    public virtual double timeFromStartup => now - _loadTimer;

    /// <summary>Percent.</summary>
    public virtual double currentProgress => _currentProgress;

    /// <summary>None until the connection has been looked at.</summary>
    public virtual object? application => _application;

    static double now => TimeUtil.localTimeSeconds;

    public static BasePreloader? getInstance() => _instance;

    public override double getTimeFromStartup() => timeFromStartup;
    public override float getPreloaderLoadedPrecents() => 0;

    public override void initialize()
    {
        _loadTimer = now;
        sendLoadTrackEvent("PreloaderInit");
        configureStage();
        initQuorlin();
    }

    public override void quorlinReady()
    {
        _root = Quorlin.current!.root;
        initPreloader();
    }

    public virtual void initPreloader()
    {
        _container = new Sprite();
        _root!.addChild(_container);
        initBack();
        initLogo(getLang());
        _progressBar = createProgressBar();
        updateProgress(0);
        resize();
        Delayed.call0(DELAY_BEFORE_SEND_STACK_EVENT, sendStackEvent);
    }

    /// <summary>Makes the picture and adds it.</summary>
    public virtual void initBack() => throw new AbstractMethodError();

    /// <summary>Makes the logo and adds it, if the picture doesn't have it already.</summary>
    public virtual void initLogo(string lang) => throw new AbstractMethodError();

    /// <summary>Makes the bar and adds it.</summary>
    public virtual BaseQuorlinProgressBar createProgressBar() => throw new AbstractMethodError();

    public virtual void destroyProgressBar() => throw new AbstractMethodError();

    public override void createMain()
    {
        var main = GetType().Assembly.GetType(mainClassName, throwOnError: true)!;
        // Whatever fails there is told in its own words.
        _application = Activator.CreateInstance(main, BindingFlags.DoNotWrapExceptions, null, [getParamsDictionary()], null);
    }

    public override void resize() => resizeBack(getWidth(), getHeight());

    /// <summary>The picture covers the window, and the bar stands at its foot.</summary>
    public virtual void resizeBack(double width, double height)
    {
        if (_container == null) return;

        var scale = Math.Max(width / swfWidth, height / swfHeight);
        _container.scaleX = _container.scaleY = (float)scale;
        (width, height) = (width / scale, height / scale);
        if (_back?.texture is { } texture)
        {
            _back.scaleX = _back.scaleY = (float)Math.Max(width / texture.width, height / texture.height);
            _back.x = (float)(width - _back.width) * 0.5f;
            _back.y = (float)(height - _back.height) * 0.5f;
        }
        if (_progressBar == null) return;
        _progressBar.fit(1, width);
        _progressBar.x = (float)(width - _progressBar.width) * 0.5f;
        _progressBar.y = (float)(height - BAR_HEIGHT);
    }

    public override void updateProgress(double progress)
    {
        if (_progressBar == null) return;

        _progressBar.progress = progress / 100;
        _currentProgress = progress;
    }

    public virtual void hideProgress()
    {
        if (_progressBar != null) _progressBar.visible = false;
    }

    /// <summary>Takes the picture away: a screen is there.</summary>
    public virtual void complete()
    {
        destroyProgressBar();
        _container?.removeFromParent(dispose: true);
        _back?.texture?.dispose();
        _logo?.texture?.dispose();
        (_container, _progressBar, _back, _logo) = (null, null, null, null);
    }
}
