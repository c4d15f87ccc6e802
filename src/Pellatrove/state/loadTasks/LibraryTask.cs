using pellatrove.assets;

namespace pellatrove.state.loadTasks;

/// <summary>A step that waits for files, and until everything in them can be used.</summary>
public abstract class LibraryTask(string stage) : LoaderTask(stage)
{
    public override void dispatchCompleteEvent()
    {
        if (AssetManager.isAllReady()) base.dispatchCompleteEvent();
        else AssetManager.addCompleteAllListener(dispatchCompleteEvent);
    }
}
