namespace pellatrove.game.timeline;

/// <summary>Something that happens on the board at a frame of the timeline.</summary>
public interface IGameTimelineAction
{
    /// <summary>The action was handed to a timeline.</summary>
    void added(GameTimeline timeline);

    void execute();
}
