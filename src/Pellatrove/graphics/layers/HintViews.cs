using injection;
using pellatrove.game;
using pellatrove.graphics.fish;

namespace pellatrove.graphics.layers;

/// <summary>Wakes all that helps a player who hesitates, and sends it back to sleep.</summary>
public class HintViews : IHintViews
{
    [Injected] protected HintsLayer _hints;
    [Injected] protected FriendHelpLayer _friendHelp;
    [Injected] protected PlatformGlowLayer _platformGlow;
    [Injected] protected SquareAnimations _squareAnimations;
    [Injected] protected SuperStoneAnimations _superStoneAnimations;
    [Injected] protected SandAnimations _sandAnimations;

    public virtual void startTimers(float delay)
    {
        _hints.startTimer(delay);
        _friendHelp.startTimer();
        _platformGlow.startTimer();
        putOffAnimations();
    }

    public virtual void stopTimers()
    {
        _hints.stopTimer();
        _friendHelp.stopTimer();
        _platformGlow.stopTimer();
        putOffAnimations();
    }

    public virtual void lockHints()
    {
        _hints.@lock();
        _friendHelp.@lock();
    }

    public virtual void unlockHints(float delay, bool friendHelp)
    {
        _hints.unlock(delay);
        if (friendHelp) _friendHelp.unlock();
    }

    /// <summary>Stones live on during moves, but not in the very moment in which one begins or ends.</summary>
    void putOffAnimations()
    {
        _squareAnimations.startTimer();
        _superStoneAnimations.startTimer();
        _sandAnimations.startTimer();
    }

    public virtual void showRegular(Combination move) => _hints.showRegular(move);
}
