using injection;
using pellatrove.game.controllers;
using pellatrove.graphics;
using vantex.events;

namespace pellatrove.game.commands;

/// <summary>Lets stones fall as if something had carried them.</summary>
public abstract class MoverCommandUnitTest : ICommand
{
    [Injected] protected IEventDispatcher _ed;

    public virtual void execute() => _ed.dispatchEvent(new Event(Exploder.STONES_EXPLODED));
}

/// <summary>Platforms stay where they are.</summary>
public class PlatformsMoveCommandUnitTest : MoverCommandUnitTest;

/// <summary>Conveyors stand still.</summary>
public class ConveyorsMoveCommandUnitTest : MoverCommandUnitTest;

/// <summary>Swap blocks stay where they are.</summary>
public class SwapblockMoveCommandUnitTest : MoverCommandUnitTest;

/// <summary>Ghosts change their places at once.</summary>
public class GhostMoveCommandUnitTest : MoverCommandUnitTest
{
    [Injected] protected GhostController _ghosts;

    public override void execute()
    {
        _ghosts.relocate();
        base.execute();
    }
}

/// <summary>No ink spreads.</summary>
public class InkwellSpawnInkCommandUnitTest : ICommand
{
    [Injected] protected IEventDispatcher _ed;

    public virtual void execute() => _ed.dispatchEvent(new GameEvent(GameEvent.EXPLOSIONS_COMPLETE));
}

/// <summary>Travelling stones arrive at once.</summary>
public class MotionMoveCommandUnitTest : ICommand
{
    [Injected] protected GameEvent @event;
    [Injected] protected IEventDispatcher ed;

    public virtual void execute() => ed.dispatchEvent(new GameEvent(GameEvent.MOTION_MOVE_COMLETE, @event.data));
}
