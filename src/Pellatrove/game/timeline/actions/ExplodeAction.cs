namespace pellatrove.game.timeline.actions;

/// <summary>Holds the place of a single explosion on the timeline. The board knows its result already.</summary>
public class ExplodeAction(Explosion explosion) : IGameTimelineAction
{
    protected GameTimeline _timeline;
    protected readonly Explosion _explosion = explosion;

    public virtual void added(GameTimeline timeline) => _timeline = timeline;

    public virtual void execute()
    {
    }
}
