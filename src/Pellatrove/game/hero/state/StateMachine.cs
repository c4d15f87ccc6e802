namespace pellatrove.game.hero.state;

/// <summary>
/// Goes from state to state as it is asked to. What is more important comes first; some requests wait for their turn, all others
/// are dropped.
/// </summary>
public class StateMachine
{
    protected readonly Dictionary<StateDescription, IState> _states = [];
    protected readonly Transitions _transitions = new();
    protected readonly Queue<StateDescription> _queue = new();
    protected IState? _currentState;

    /// <summary>Stays when its state has ended.</summary>
    protected StateDescription? _lastStateDesc;

    public virtual IState? getCurrentState() => _currentState;

    /// <summary>The first one that is given for a description stays.</summary>
    public virtual void addState(StateDescription stateConfig, IState state) => _states.TryAdd(stateConfig, state);

    public virtual void addTransition(StateDescription fromState, StateDescription toState)
    {
        if (!_transitions.isValidTransition(fromState, toState)) _transitions.addTransition(fromState, toState);
    }

    /// <param name="toState">None for whatever waits.</param>
    public virtual void transitionToState(StateDescription? toState)
    {
        if (toState != null && !_states.ContainsKey(toState)) return;
        if (toState != null && _currentState is { finished: false } && toState.priority < _currentState.stateKey.priority)
        {
            queue(toState);
            return;
        }
        if (choose(toState) is not { } next || _lastStateDesc != null && !_transitions.isValidTransition(_lastStateDesc, next)) return;

        _currentState?.exitState();
        _currentState = null;
        _lastStateDesc = next;
        _currentState = _states[next];
        _currentState.enterState();
    }

    /// <summary>Of the request and what waits longest, the more important one. The other one goes to the end.</summary>
    StateDescription? choose(StateDescription? toState)
    {
        if (!_queue.TryDequeue(out var waiting)) return toState;
        if (toState == null) return waiting;
        if (toState.priority > waiting.priority)
        {
            _queue.Enqueue(waiting);
            return toState;
        }
        queue(toState);
        return waiting;
    }

    void queue(StateDescription state)
    {
        if (state.canBeQueued) _queue.Enqueue(state);
    }

    public virtual void destruct()
    {
        foreach (var state in _states.Values) state.destruct();
        _states.Clear();
    }
}

/// <summary>Which state may follow which. <see cref="HeroState.ALL_STATES"/> stands for any.</summary>
public class Transitions
{
    protected readonly List<Transition> _transitions = [];

    public virtual void addTransition(StateDescription from, StateDescription to) => _transitions.Add(new Transition(from, to));

    public virtual bool isValidTransition(StateDescription from, StateDescription to) =>
        _transitions.Exists(transition => transition.isValidTransition(from, to));
}

public class Transition(StateDescription fromStateName, StateDescription toStateName)
{
    public virtual bool isValidTransition(StateDescription from, StateDescription to) =>
        fits(fromStateName, from) && fits(toStateName, to);

    static bool fits(StateDescription allowed, StateDescription state) => allowed == state || allowed == HeroState.ALL_STATES;
}
