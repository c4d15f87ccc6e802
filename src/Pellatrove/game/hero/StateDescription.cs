namespace pellatrove.game.hero;

/// <summary>
/// What the character beside the board does in one of its states. Each is told apart from the others by being itself, not by
/// what it says.
/// </summary>
/// <param name="pStateOnDestroy">Follows when the animation has played to its end.</param>
/// <param name="pRepeat">Whether the animation goes round and round.</param>
/// <param name="pCanBeQueued">Whether it waits while something more important plays.</param>
public class StateDescription(
    string pAnimationToPlay, StateDescription? pStateOnDestroy, bool pRepeat = false, int pPriority = 0,
    bool pCanBeQueued = false, bool pRepeatedFintished = true)
{
    public string animationToPlay { get; } = pAnimationToPlay;
    public StateDescription? stateOnDestroy { get; } = pStateOnDestroy;
    public bool repeat { get; } = pRepeat;
    public int priority { get; } = pPriority;
    public bool canBeQueued { get; } = pCanBeQueued;
    public bool repeatedFintished { get; } = pRepeatedFintished;

    public virtual string toString() => $"State[{animationToPlay}]";

    public override string ToString() => toString();
}
