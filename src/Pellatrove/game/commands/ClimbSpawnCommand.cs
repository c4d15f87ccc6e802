using injection;
using pellatrove.graphics;
using vantex.events;

namespace pellatrove.game.commands;

/// <summary>Shows stones that have just learnt to climb.</summary>
public class ClimbSpawnCommand : ICommand
{
    /// <summary>In seconds.</summary>
    public const float PAUSE_FOR_SPAWN = 0.8f;

    [Injected] protected GameEvent _event;
    [Injected] protected IEventDispatcher _ed;

    public virtual void execute()
    {
        _ed.dispatchEvent(new GameEvent(GameEvent.UPDATE_STONES, _event.data));
        _ed.dispatchEvent(new GameEvent(GameEvent.PLAY_ONCE_ANIMATION, _event.data));
        Delayed.call0(PAUSE_FOR_SPAWN, completeSpawn);
    }

    public virtual void completeSpawn() => _ed.dispatchEvent(new Event(Exploder.STONES_EXPLODED));
}
