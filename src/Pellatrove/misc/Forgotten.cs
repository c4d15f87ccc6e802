using dorrel.console;

namespace pellatrove.misc;

/// <summary>Tells developers in the log what they have forgotten, and where it belongs. Each thing is said once.</summary>
public static class Forgotten
{
    static readonly HashSet<string> _said = [];

    public static void say(string what)
    {
        if (_said.Add(what)) Cc.warnch("Forgotten", what);
    }
}
