using Platform;

namespace Benchmarks;

/// <summary>Prints how fast the game's busiest pieces run; name some to run only those.</summary>
static class Program
{
    static readonly (string name, Action run)[] all =
    [
        ("stones", Stones.Run),
        ("selections", Selections.Run),
        ("explosions", Explosions.Run),
        ("drops", Drops.Run),
        ("blasts", Blasts.Run),
        ("json", Utilities.Json),
        ("random", Utilities.Random),
        ("commands", Commands.Run),
        ("board", Board.Run),
        ("quads", Quads.Run),
        ("moves", Moves.Run),
        ("games", Games.Run),
        ("sprites", Sprites.Run),
        ("armatures", Armatures.Run),
        ("loading", Loading.Run),
    ];

    static void Main(string[] args)
    {
        if (OperatingSystem.IsLinux())
            Host.TuneMemory();
        foreach (var (name, run) in all)
        {
            if (args.Length == 0 || Array.IndexOf(args, name) >= 0)
                run();
        }
    }
}
