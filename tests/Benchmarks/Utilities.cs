using System.Diagnostics;
using pellatrove.game.generators;
using pellatrove.misc;

namespace Benchmarks;

/// <summary>The general utilities that loading and the rules lean on.</summary>
static class Utilities
{
    /// <summary>Level records as a pack holds them: many short keys, small numbers and names.</summary>
    public static void Json()
    {
        var cell = """{"x":3, "y":7, "plate":2, "stone":"red", "motionData":{"id":1, "motionType":0}}""";
        var level = $$"""{"id":12, "steps":25, "name":"zahrada", "cells":[{{string.Join(", ", Enumerable.Repeat(cell, 81))}}]}""";
        var pack = $"[{string.Join(", ", Enumerable.Repeat(level, 1000))}]";
        var tree = MiniJSONCodec.jsonDecode(pack);

        Print("json read", "MB", pack.Length / 1e6, () => MiniJSONCodec.jsonDecode(pack));
        Print("json write", "MB", pack.Length / 1e6, () => MiniJSONCodec.jsonEncode(tree));
    }

    public static void Random()
    {
        const int ROUNDS = 20_000;
        var random = new RandomGenerator();
        random.initSeed(1);
        List<object> stones = [.. Enumerable.Range(0, 81).Select(_ => new object())];

        Print("draws", "million", ROUNDS / 1e4, () => { for (var i = 0; i < ROUNDS * 100; i++) random.nextInt(6); });
        Print("random orders of 81 stones", "thousand", ROUNDS / 1e3, () => { for (var i = 0; i < ROUNDS; i++) ArrayUtils.randomSort(stones, random); });
    }

    /// <summary>The best of ten runs: what the code can do when nothing else wants the machine.</summary>
    static void Print(string name, string unit, double amount, Action run)
    {
        var best = Enumerable.Range(0, 10).Min(_ =>
        {
            var start = Stopwatch.GetTimestamp();
            run();
            return Stopwatch.GetElapsedTime(start).TotalSeconds;
        });
        Console.WriteLine(FormattableString.Invariant($"{name}: {amount / best:F1} {unit} a second"));
    }
}
