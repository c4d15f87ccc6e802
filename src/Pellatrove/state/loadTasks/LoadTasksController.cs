using dorrel.console;
using vantex.events;

namespace pellatrove.state.loadTasks;

/// <summary>Carries out tasks one after another.</summary>
public class LoadTasksController : EventDispatcher
{
    const string CHANNEL = "LoadTasksController";

    protected List<AbstractLoadTask> _tasks = [];
    protected bool _started, _completed;
    protected int _currentTask;

    public virtual double totalPecents => _tasks.Sum(static task => task.percents);
    public virtual double currentPecents => _tasks.Sum(static task => task.percents * task.progress);

    /// <summary>From 0 to 1; no number when no task has a share.</summary>
    public virtual double progress => currentPecents / totalPecents;

    public virtual bool completed => _completed;

    public virtual void addTask(AbstractLoadTask task) => _tasks.Add(task);

    public virtual void startLoad()
    {
        if (_started) return;

        _started = true;
        Cc.logch(CHANNEL, "started");
        _currentTask = -1;
        tryStartNextTask();
    }

    public virtual void tryStartNextTask()
    {
        if (_currentTask >= _tasks.Count - 1)
        {
            _completed = true;
            dispatchEvent(new LoadTaskEvent(LoadTaskEvent.COMPLETE));
            return;
        }
        var task = _tasks[++_currentTask];
        Cc.logch(CHANNEL, "Try start", task.name);
        if (task.completed)
        {
            Cc.logch(CHANNEL, "Skipped", task.name);
            tryStartNextTask();
            return;
        }
        Cc.logch(CHANNEL, "Started", task.name);
        task.addEventListener(LoadTaskEvent.COMPLETE, onTaskComplete);
        task.addEventListener(LoadTaskEvent.PROGRESS, onTaskProgress);
        task.load();
    }

    public virtual void onTaskProgress(Event @event) => dispatchEvent(@event);

    public virtual void onTaskComplete(Event @event)
    {
        var task = ((LoadTaskEvent)@event).task!;
        Cc.logch(CHANNEL, "completeLoad", task.name);
        release(task);
        tryStartNextTask();
    }

    /// <summary>Gives the loading up.</summary>
    public virtual void dispose()
    {
        _tasks.ForEach(release);
        _tasks = [];
    }

    void release(AbstractLoadTask task)
    {
        task.removeEventListener(LoadTaskEvent.COMPLETE, onTaskComplete);
        task.removeEventListener(LoadTaskEvent.PROGRESS, onTaskProgress);
        task.destroy();
    }
}
