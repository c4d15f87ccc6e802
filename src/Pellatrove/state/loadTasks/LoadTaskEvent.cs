using vantex.events;

namespace pellatrove.state.loadTasks;

/// <summary>Tells how far a step of loading has come.</summary>
/// <param name="task">None when the whole list is done.</param>
public class LoadTaskEvent(string type, AbstractLoadTask? task = null) : Event(type)
{
    public const string PROGRESS = "progress";
    public new const string COMPLETE = "complete";

    public AbstractLoadTask? task = task;

    public override Event clone() => new LoadTaskEvent(this.type, task);
}
