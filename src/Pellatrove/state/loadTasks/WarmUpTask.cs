using pellatrove.domain;
using Platform;
using quorlin.events;

namespace pellatrove.state.loadTasks;

/// <summary>A step that makes many small things, some of them in each frame.</summary>
/// <remarks>It goes on when the loading is given up: the next level needs them, too.</remarks>
public abstract class WarmUpTask(string stage) : AbstractLoadTask
{
    /// <summary>Seconds of a frame for which one step is made. A slow computer draws few frames, and the player would wait for each of them.</summary>
    const float SHARE = 1 / 30f;

    public override bool backgroundTask => true;

    protected abstract bool isReady { get; }

    public override bool needLoad() => !isReady;

    public override void loadInternal() => Repository.getInstance().stage!.addEventListener(Event.ENTER_FRAME, onEnterFrame);

    public override void destroy() { }

    /// <returns>From 0 to 1.</returns>
    protected abstract double warmUpNext();

    void onEnterFrame(Event @event)
    {
        var done = 0.0;
        for (var time = Clock.Step; time > 0 && !isReady; time -= SHARE) done = warmUpNext();
        if (!isReady)
        {
            dispatchProgressEvent(done);
            return;
        }
        Repository.getInstance().stage!.removeEventListener(Event.ENTER_FRAME, onEnterFrame);
        reportStage(stage);
        dispatchCompleteEvent();
    }
}
