using injection;
using pellatrove.domain;
using pellatrove.graphics;
using pellatrove.misc;

namespace pellatrove.game.commands;

/// <summary>Plays the sound that an event names. For variants of the game to bind.</summary>
public class PlaySoundCommand : ICommand
{
    [Injected] protected GameEvent _event;

    public virtual void execute() => Repository.getInstance().soundManager.playSound(TextForm.of(_event.data));
}
