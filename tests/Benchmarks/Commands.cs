using System.Diagnostics;
using injection;
using vantex.events;

namespace Benchmarks;

/// <summary>A thousand bus events, each answered by a new command with ten injected fields.</summary>
static class Commands
{
    public static void Run()
    {
        var application = new Context();
        application.Install(new EventDispatcherExtension());
        application.injector.MapOne<Service<int>>();
        application.injector.MapOne<Service<long>>();
        var level = new Context();
        application.AddChild(level);
        level.Install(new EventCommandMapExtension());
        level.injector.MapOne<Service<byte>>();
        level.injector.MapValue(new Service<char>());
        level.injector.Get<IEventCommandMap>().Bind("move", typeof(Command));

        var bus = level.injector.Get<IEventDispatcher>();
        var microseconds = Enumerable.Range(0, 2000).Select(_ =>
        {
            var start = Stopwatch.GetTimestamp();
            for (var i = 0; i < 1000; i++)
                bus.dispatchEvent(new Event("move"));
            return Stopwatch.GetElapsedTime(start).TotalMicroseconds;
        }).ToArray();
        Console.WriteLine($"commands: 1,000 in {microseconds.Order().ElementAt(1000):0} µs, the first 1,000 in {microseconds[0]:0} µs");
    }

    class Service<T>;

    class Command : ICommand
    {
        [Injected] Event _event;
        [Injected] IEventDispatcher _ed;
        [Injected] IInjector _injector;
        [Injected] Service<int> _a;
        [Injected] Service<long> _b;
        [Injected] Service<byte> _c;
        [Injected] Service<char> _d;
        [Injected] Service<int> _e;
        [Injected] Service<byte> _f;
        [Injected] Service<char> _g;

        public void execute()
        {
        }
    }
}
