namespace Platform;

/// <summary>The scenes of the program, one set-up action each; loading one removes every node of the last.</summary>
public static class Scenes
{
    static readonly Dictionary<int, Action> _builders = [];
    static int? _asked;

    /// <summary>The scene that runs, or -1 before the first.</summary>
    public static int Current { get; private set; } = -1;

    /// <summary>Says how to build a scene. The scripts it adds wake at once and begin together, before any of them sees a frame.</summary>
    public static void Define(int index, Action build) => _builders[index] = build;

    /// <summary>The scene begins with the next frame; the rest of this frame's script calls are left out.</summary>
    public static void Load(int index)
    {
        if (!_builders.ContainsKey(index))
            throw new ArgumentException($"There is no scene {index}.", nameof(index));
        _asked = index;
        Scripts.Halted = true;
    }

    /// <param name="lasting">The first node of the tree, which outlives all scenes.</param>
    internal static void CarryOutLoad(Node lasting)
    {
        if (_asked is not { } index)
            return;
        _asked = null;
        TextEntry.Open?.Hide();
        StandInWindow.Open?.Close();
        Host.Sound.StopAll();
        Host.Settings.Flush();
        while (lasting.NextSibling is { } old)
            old.Remove();
        Scripts.Halted = false;
        Clock.BeginScene();
        Current = index;
        App.Guard(_builders[index]);
    }

    internal static void Reset()
    {
        _builders.Clear();
        _asked = null;
        Current = -1;
        Scripts.Halted = false;
    }
}
