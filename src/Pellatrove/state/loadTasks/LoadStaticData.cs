namespace pellatrove.state.loadTasks;

/// <summary>Loads the files of the screen.</summary>
public class LoadStaticData() : LibraryTask("PreloaderTaskLoadStaticData")
{
    public override double percents => 0.3;
    public override bool needLoad() => _state.needLoad();
    public override void loadInternal() => waitFor(_state.load());
}
