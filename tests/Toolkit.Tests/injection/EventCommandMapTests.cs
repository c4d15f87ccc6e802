using injection;
using vantex.events;
using Xunit;

namespace Toolkit.Tests.injection;

public class EventCommandMapTests
{
    readonly Context _application = new();
    readonly Context _level = new();
    readonly List<string> _log = [];
    readonly IEventDispatcher _bus;

    public EventCommandMapTests()
    {
        _application.Install(new EventDispatcherExtension());
        _application.injector.MapValue(_log);
        _application.AddChild(_level);
        _level.Install(new EventCommandMapExtension());
        _bus = _application.injector.Get<IEventDispatcher>();
    }

    IEventCommandMap commands => _level.injector.Get<IEventCommandMap>();

    class SwapEvent(string type, string stone) : Event(type)
    {
        public readonly string stone = stone;
    }

    class SwapCommand : ICommand
    {
        [Injected] List<string> _log;
        [Injected] SwapEvent? _event;
        int _runs;

        public void execute() => _log.Add($"{_event?.stone ?? "no stone"} {++_runs}");

        void undo() => _log.Add("undo");

        void fail() => throw new InvalidOperationException("mine");
    }

    class OnlyRed : IGuard
    {
        [Injected] SwapEvent _event;

        public bool approve() => _event.stone == "red";
    }

    [Fact]
    public void EveryEventRunsANewCommandThatKnowsIt()
    {
        commands.Bind("swap", typeof(SwapCommand));
        commands.Bind("back", typeof(SwapCommand), "undo");
        _bus.dispatchEvent(new SwapEvent("swap", "red"));
        _bus.dispatchEvent(new SwapEvent("swap", "blue"));
        _bus.dispatchEvent(new Event("swap"));
        _bus.dispatchEvent(new Event("back"));
        Assert.Equal(["red 1", "blue 1", "no stone 1", "undo"], _log);
    }

    [Fact]
    public void BindingsCanBeLimited()
    {
        commands.Bind("class", typeof(SwapCommand), eventClass: typeof(SwapEvent));
        commands.Bind("guard", typeof(SwapCommand), guards: typeof(OnlyRed));
        commands.Bind("once", typeof(SwapCommand), once: true);
        _bus.dispatchEvent(new Event("class"));
        _bus.dispatchEvent(new SwapEvent("class", "class"));
        _bus.dispatchEvent(new SwapEvent("guard", "blue"));
        _bus.dispatchEvent(new SwapEvent("guard", "red"));
        _bus.dispatchEvent(new SwapEvent("once", "once"));
        _bus.dispatchEvent(new SwapEvent("once", "twice"));
        Assert.Equal(["class 1", "red 1", "once 1"], _log);
    }

    [Fact]
    public void ListenersOfHigherPriorityCanStopAnEventBeforeItsCommand()
    {
        commands.Bind("swap", typeof(SwapCommand));
        _bus.addEventListener("swap", e => e.stopImmediatePropagation(), priority: int.MaxValue);
        _bus.dispatchEvent(new Event("swap"));
        Assert.Empty(_log);
    }

    [Fact]
    public void FailuresArriveAsTheyAre()
    {
        commands.Bind("swap", typeof(SwapCommand), "fail");
        Assert.Equal("mine", Assert.Throws<InvalidOperationException>(() => _bus.dispatchEvent(new Event("swap"))).Message);
        Assert.Throws<MissingMethodException>(() => commands.Bind("swap", typeof(SwapCommand), "missing"));
    }

    [Fact]
    public void ALevelMayHaveABusOfItsOwnAndLeavesTheSharedOneWhenItEnds()
    {
        var shared = new Context();
        _application.AddChild(shared);
        shared.Install(new EventCommandMapExtension());
        shared.injector.Get<IEventCommandMap>().Bind("swap", typeof(SwapCommand));

        var own = new EventDispatcher();
        _level.injector.MapValue<IEventDispatcher>(own);
        commands.Bind("swap", typeof(SwapCommand));

        own.dispatchEvent(new Event("swap"));
        Assert.Single(_log);
        shared.Destroy();
        _bus.dispatchEvent(new Event("swap"));
        Assert.Single(_log);
    }
}
