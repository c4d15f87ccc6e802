using System;
using System.Collections.Generic;
using System.Globalization;
using Platform;

namespace pollywink;

/// <summary>The program that starts the game.</summary>
static class Program
{
    static int Main(string[] args)
    {
        List<string> rest = [.. args];
        LevelPlayer.firstLevel = take(rest, "--level", LevelPlayer.firstLevel);
        LevelPlayer.seed = take(rest, "--seed", LevelPlayer.seed);
        return Host.Run("Pollywink", [.. rest], static () =>
        {
            Scenes.Define(1, static () => new Node("levels").Add<LevelPlayer>());
            Scenes.Load(1);
        });
    }

    /// <summary>Takes an option that the host doesn't know out of the arguments.</summary>
    static int take(List<string> args, string option, int otherwise)
    {
        var place = args.IndexOf(option);
        if (place < 0 || place + 1 == args.Count || !int.TryParse(args[place + 1], CultureInfo.InvariantCulture, out var value))
            return otherwise;
        args.RemoveRange(place, 2);
        return value;
    }
}
