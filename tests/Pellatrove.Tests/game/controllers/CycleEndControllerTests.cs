using pellatrove.game.core.controllers.conveyor;
using pellatrove.game.core.controllers.platform;
using pellatrove.graphics;
using vantex.events;
using Xunit;

namespace pellatrove.game.controllers;

public class CycleEndControllerTests
{
    readonly List<string> _log = [];
    readonly TestLevel _level;
    readonly CycleEndController _controller;

    public CycleEndControllerTests()
    {
        _level = new TestLevel("RGB", new Sand { log = _log }, new Conveyors { log = _log }, new Platforms { log = _log });
        _controller = _level.get<CycleEndController>();
        foreach (var type in new[] { GameEvent.CONVEYOR_MOVE, GameEvent.PLATFORMS_MOVE, GameEvent.GHOST_MOVE })
            _level.get<IEventDispatcher>().addEventListener(type, note);
    }

    /// <summary>Sand changes the board in the same pass in which another rule acts; then each rule waits for the next move.</summary>
    [Fact]
    public void letsEachRuleActOnceForEachMove()
    {
        for (var move = 0; move < 2; move++)
        {
            _log.Clear();
            Assert.True(_controller.processCycleEndMechanics(0));
            Assert.Equal(["sand", "platforms", "ghostMove"], _log);
            Assert.True(_controller.processCycleEndMechanics(0));
            Assert.Equal(["sand", "platforms", "ghostMove", "conveyors", "conveyorMove 7"], _log);
            Assert.False(_controller.processCycleEndMechanics(0));
            Assert.Equal(5, _log.Count);
        }
    }

    [Fact]
    public void keepsAllRulesStillUntilTheMoveIsOver()
    {
        _controller.makeAllExecuted();
        Assert.False(_controller.processCycleEndMechanics(0));
        Assert.Empty(_log);
        Assert.True(_controller.processCycleEndMechanics(0));
    }

    void note(Event @event) => _log.Add($"{@event.type} {((GameEvent)@event).data}".Trim());

    class Sand : SandController
    {
        public List<string> log = [];

        public override bool permitExecute(int levelState) => !executed;

        public override CycleEndMechanicResult? internalExecuteCycleEndMechanic() => act(this, log, "sand", null);
    }

    class Conveyors : ConveyorController
    {
        public List<string> log = [];

        public override bool permitExecute(int levelState) => !executed;

        public override CycleEndMechanicResult? internalExecuteCycleEndMechanic() =>
            act(this, log, "conveyors", new(CycleEndMechanicResult.CONVEYOR_MOVE, 7));
    }

    /// <summary>Answers with what ghosts do, whose event carries nothing.</summary>
    class Platforms : PlatformController
    {
        public List<string> log = [];

        public override bool permitExecute(int levelState) => !executed;

        public override CycleEndMechanicResult? internalExecuteCycleEndMechanic() =>
            act(this, log, "platforms", new(CycleEndMechanicResult.GHOST, 7));
    }

    static CycleEndMechanicResult? act(CycleEndMechanicBase rule, List<string> log, string name, CycleEndMechanicResult? result)
    {
        rule.markExecuted();
        log.Add(name);
        return result;
    }
}
