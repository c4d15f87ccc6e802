using pellatrove.domain;

namespace pellatrove.state.loadTasks;

/// <summary>Takes the photos of friends that stones will show.</summary>
public class PrepareFriendStoneAssets : AbstractLoadTask
{
    public override bool backgroundTask => true;
    public override double percents => 0;
    public override bool needLoad() => !Repository.getInstance().stoneFriendManager.hasGameFriends();

    public override void loadInternal()
    {
        Repository.getInstance().stoneFriendManager.initializeGameFriends();
        dispatchCompleteEvent();
    }

    public override void destroy() { }
}
