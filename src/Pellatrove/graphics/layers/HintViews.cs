using injection;
using pellatrove.game;

namespace pellatrove.graphics.layers;

/// <summary>Wakes all that helps a player who hesitates, and sends it back to sleep.</summary>
public class HintViews : IHintViews
{
    [Injected] protected HintsLayer _hints;

    public virtual void startTimers(float delay) => _hints.startTimer(delay);

    public virtual void stopTimers() => _hints.stopTimer();

    public virtual void lockHints() => _hints.@lock();

    public virtual void unlockHints(float delay, bool friendHelp) => _hints.unlock(delay);

    public virtual void showRegular(Combination move) => _hints.showRegular(move);
}
