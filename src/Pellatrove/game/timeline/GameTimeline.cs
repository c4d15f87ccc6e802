using injection;
using quorlin;

namespace pellatrove.game.timeline;

/// <summary>Runs the actions of a level's board, at once or at a later frame.</summary>
public class GameTimeline : IAnimatable
{
    public const int ACTIONS_PER_SECONDS = 100;

    [Injected] public Exploder exploder;

    protected int _currentFrame;
    protected readonly Dictionary<int, List<IGameTimelineAction>> _timeline = [];

    [AfterInjection]
    public virtual void initialize() => Quorlin.current?.juggler.add(this);

    [BeforeTeardown]
    public virtual void destroy() => Quorlin.current?.juggler.remove(this);

    /// <summary>Plays the whole frames that the time covers. What is left of it is lost: at 60 calls a second, 60 frames pass.</summary>
    public virtual void advanceTime(float time)
    {
        for (var frames = (int)(time * ACTIONS_PER_SECONDS); frames > 0; frames--)
            playNextFrame();
    }

    /// <summary>Runs an action before the call returns, or files it when there is an offset, in seconds.</summary>
    public virtual void addAction(IGameTimelineAction action, float offset = 0)
    {
        action.added(this);
        if (offset == 0)
        {
            action.execute();
            return;
        }

        var frame = _currentFrame + (int)(offset * ACTIONS_PER_SECONDS);
        if (!_timeline.TryGetValue(frame, out var actions))
            _timeline[frame] = actions = [];
        actions.Add(action);
    }

    /// <summary>Runs the actions of a frame in the order in which they were filed, those filed meanwhile included.</summary>
    public virtual void playNextFrame()
    {
        while (_timeline.Remove(_currentFrame, out var actions))
            foreach (var action in actions)
                action.execute();
        _currentFrame++;
    }
}
