namespace pellatrove.preloader;

/// <summary>The first picture of the game, with a bar that fills until a screen comes.</summary>
[NotBuiltYet]
public class BasePreloader
{
    /// <summary>None when the game was started without one.</summary>
    protected static BasePreloader? _instance;

    public static BasePreloader? getInstance() => _instance;

    /// <summary>Percent.</summary>
    public virtual double currentProgress { get; private set; }

    public virtual void updateProgress(double percent) => currentProgress = percent;
    public virtual void hideProgress() { }

    /// <summary>Takes the picture away.</summary>
    public virtual void complete() { }

    /// <summary>The loading of the first screen goes on.</summary>
    public virtual void reserStateStackTimer() { }

    public virtual void cancelStateStackCheck() { }
}
