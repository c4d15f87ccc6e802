using com.morvane.pellatrove.analytics;
using pellatrove.preloader;
using quorlin.errors;
using vantex.events;

namespace pellatrove.state.loadTasks;

/// <summary>One step of what has to be done before a screen can be shown.</summary>
public abstract class AbstractLoadTask : EventDispatcher
{
    protected GameState _state;
    protected GameState? _oldState;
    protected double _progress;
    protected bool _completed;

    /// <summary>For the log.</summary>
    public virtual string name => GetType().Name;

    public virtual bool backgroundTask => false;
    public virtual bool completed => _completed;

    /// <summary>The task's share of the bar, beside those of the others.</summary>
    public virtual double percents => throw new AbstractMethodError();

    /// <summary>From 0 to 1.</summary>
    public virtual double progress => _progress;

    public virtual GameState state { set => _state = value; }

    /// <summary>None when there was no screen before.</summary>
    public virtual GameState? oldState { set => _oldState = value; }

    /// <summary>Asked when the list is made, and again when the task's turn has come.</summary>
    public virtual bool needLoad() => throw new AbstractMethodError();

    /// <summary>Does the work, and ends it with <see cref="dispatchCompleteEvent"/> sooner or later.</summary>
    public virtual void loadInternal() => throw new AbstractMethodError();

    /// <summary>Stops listening. Called when the task is done, and when the loading is given up, even before it began.</summary>
    public virtual void destroy() => throw new AbstractMethodError();

    public void load()
    {
        (_progress, _completed) = (0, false);
        if (needLoad()) loadInternal();
        else dispatchCompleteEvent();
    }

    /// <summary>The preloader's watch sees that a start of the game goes on.</summary>
    protected static void reportProgress() => BasePreloader.getInstance()?.reserStateStackTimer();

    /// <param name="name">Of a stage of the start, for its report.</param>
    protected static void reportStage(string name)
    {
        reportProgress();
        CategoryInitialization.sendEvent(name);
    }

    public virtual void dispatchProgressEvent(double progress)
    {
        _progress = progress;
        dispatchEvent(new LoadTaskEvent(LoadTaskEvent.PROGRESS, this));
    }

    public virtual void dispatchCompleteEvent()
    {
        (_progress, _completed) = (1, true);
        dispatchEvent(new LoadTaskEvent(LoadTaskEvent.COMPLETE, this));
    }
}
