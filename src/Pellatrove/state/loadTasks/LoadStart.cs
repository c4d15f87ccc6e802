using injection;
using pellatrove.state.loadViews;

namespace pellatrove.state.loadTasks;

/// <summary>Waits until the view covers the screen.</summary>
public class LoadStart : AbstractLoadTask
{
    [Injected] protected ILoadView _loadView;

    public override double percents => 0;
    public override bool needLoad() => true;
    public override void loadInternal() => _loadView.startView(dispatchCompleteEvent);
    public override void destroy() { }
}
