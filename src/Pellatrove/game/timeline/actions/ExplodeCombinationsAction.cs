namespace pellatrove.game.timeline.actions;

/// <summary>Explodes combinations.</summary>
public class ExplodeCombinationsAction(List<Combination> combinations) : IGameTimelineAction
{
    GameTimeline _timeline;

    public virtual void added(GameTimeline timeline) => _timeline = timeline;

    public virtual void execute() => _timeline.exploder.explodeCombinations(combinations);
}
