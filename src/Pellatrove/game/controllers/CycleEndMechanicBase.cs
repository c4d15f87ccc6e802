using injection;
using vantex.events;

namespace pellatrove.game.controllers;

/// <summary>A rule of the board that may act once a move has come to rest, once for each move.</summary>
public abstract class CycleEndMechanicBase
{
    [Injected] protected IEventDispatcher _ed;
    [Injected] protected GameField _field;

    protected bool _executed;
    protected bool _canExecute = true;

    /// <summary>It has acted since the last move.</summary>
    public virtual bool executed => _executed;

    /// <summary>The level has work for it.</summary>
    public virtual bool canExecute { get => _canExecute; set => _canExecute = value; }

    /// <summary>Whether it may act now.</summary>
    /// <param name="levelState">A status of <see cref="GameField.isLevelEnd"/>.</param>
    public virtual bool permitExecute(int levelState) => !executed && canExecute;

    /// <summary>The next move begins.</summary>
    public virtual void reset() => _executed = false;

    public virtual void markExecuted() => _executed = true;

    /// <summary>The window is about to look for a new place.</summary>
    public virtual void cameraIsChanging()
    {
    }

    public virtual void cameraWasChanged() => markExecuted();

    /// <summary>Acts. None when nothing has to be shown; it may still have changed the board.</summary>
    public abstract CycleEndMechanicResult? internalExecuteCycleEndMechanic();

    public CycleEndMechanicResult? executeCycleEndMechanic() => internalExecuteCycleEndMechanic();
}
