using injection;
using pellatrove.domain;
using pellatrove.game.controllers;

namespace pellatrove.game.commands;

/// <summary>Warns the player when five moves are left.</summary>
public class MoveEndCommand : ICommand
{
    const string JINGLE = "music_5moves_left";

    [Injected] protected LevelCounter _counter;
    [Injected] protected LevelCompleteController _lcController;

    public virtual void execute()
    {
        if (_counter.movesLeft == LevelCounter.LAST_5MOVES && _lcController.getStatus() == LevelCompleteController.IN_PROGRESS)
            Repository.getInstance().soundManager.playSound(JINGLE);
    }
}
