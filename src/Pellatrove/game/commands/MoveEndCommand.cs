using injection;
using pellatrove.game.controllers;
using pellatrove.sound;

namespace pellatrove.game.commands;

/// <summary>Warns the player when five moves are left.</summary>
public class MoveEndCommand : ICommand
{
    [Injected] protected LevelCounter _counter;
    [Injected] protected LevelCompleteController _lcController;
    [Injected] protected SoundManager _soundManager;

    public virtual void execute()
    {
        if (_counter.movesLeft == LevelCounter.LAST_5MOVES && _lcController.getStatus() == LevelCompleteController.IN_PROGRESS)
            _soundManager.playJingle(Sounds.LEFT5_MOVES);
    }
}
