namespace pellatrove.state.loadTasks;

/// <summary>Keeps what the screen needs from being thrown away.</summary>
public class LoadLockStateAssets : AbstractLoadTask
{
    public override double percents => 0;
    public override bool needLoad() => true;

    public override void loadInternal()
    {
        _state.lockStateAssets();
        dispatchCompleteEvent();
    }

    public override void destroy() { }
}
