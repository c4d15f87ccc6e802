using pellatrove.loader;
using vantex.events;

namespace pellatrove.state.loadTasks;

/// <summary>A step that waits for files.</summary>
/// <param name="stage">Its name in the report of a start.</param>
public abstract class LoaderTask(string stage) : AbstractLoadTask
{
    protected CoreResourceLoader? _loader;

    public override void destroy()
    {
        _loader?.removeEventListener(CoreResourceLoader.PROGRESS, loadProgressHandler);
        _loader?.removeEventListener(CoreResourceLoader.COMPLETE, loadCompleteHandler);
    }

    /// <summary>Ends the task when everything has come. There may be nothing to wait for.</summary>
    protected void waitFor(CoreResourceLoader? loader)
    {
        _loader = loader;
        if (loader == null || loader.isFinished())
        {
            dispatchCompleteEvent();
            return;
        }
        loader.addEventListener(CoreResourceLoader.PROGRESS, loadProgressHandler);
        loader.addEventListener(CoreResourceLoader.COMPLETE, loadCompleteHandler);
        loader.start();
    }

    protected virtual void loadProgressHandler(Event @event)
    {
        reportProgress();
        dispatchProgressEvent(_loader!.getProgress());
    }

    protected virtual void loadCompleteHandler(Event @event)
    {
        reportStage(stage);
        destroy();
        dispatchCompleteEvent();
    }
}
