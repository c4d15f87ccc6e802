using injection;
using pellatrove.graphics;
using pellatrove.misc;
using pellatrove.sound;

namespace pellatrove.game.commands;

/// <summary>Plays the sound that an event names. For variants of the game to bind.</summary>
public class PlaySoundCommand : ICommand
{
    [Injected] protected GameEvent _event;
    [Injected] protected SoundManager _soundManager;

    public virtual void execute() => _soundManager.playSound(TextForm.of(_event.data));
}
