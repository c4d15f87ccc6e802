using injection;
using pellatrove.game.unitTest.behaviorPatterns;
using pellatrove.graphics;
using pellatrove.graphics.layers;
using vantex.events;

namespace pellatrove.game.commands;

/// <summary>Opens the board to the player and closes it; while it is open, hints wait for a player who hesitates.</summary>
public class InteractionCommand : ICommand
{
    [Injected] protected InteractionController interactionController;
    [Injected] protected IEventDispatcher ed;
    [Injected] protected GameField field;
    [Injected] protected IHintViews hints;
    [Injected] protected HintsManager hintsManager;
    [Injected] protected LevelCounter levelCounter;
    [Injected] protected GameEvent? @event;

    public virtual void execute()
    {
    }

    public virtual void activate()
    {
        interactionController.activate();
        hintsManager.startAnalyzeCombinations();
        activateHints();
        ed.dispatchEvent(new GameEvent(GameEvent.ACTIVATE_ITERATION, levelCounter));
    }

    public virtual void deactivate()
    {
        interactionController.deactivate();
        hintsManager.stopAnalyzeCombinations();
        deactivateHints();
        if (@event?.data is true) ed.dispatchEvent(new GameEvent(GameEvent.DEACTIVATE_ITERATION, levelCounter));
    }

    public virtual void activateHints() => hints.startTimers(HintsLayer.DELAY_SEC);

    public virtual void deactivateHints() => hints.stopTimers();

    public virtual void lockHints()
    {
        deactivateHints();
        hints.lockHints();
    }

    /// <summary>The tutorial says how long to wait, and keeps the friends' help locked.</summary>
    public virtual void unlockHints()
    {
        if (field.active) hintsManager.startAnalyzeCombinations();
        var delay = @event?.data switch
        {
            double seconds => (float)seconds,
            int seconds => seconds,
            uint seconds => seconds,
            _ => HintsLayer.DELAY_SEC,
        };
        hints.unlockHints(delay, friendHelp: @event?.data == null);
    }
}
