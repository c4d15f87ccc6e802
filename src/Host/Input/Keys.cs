namespace Platform;

/// <summary>The keys that were pressed or released since the last frame.</summary>
public static class Keys
{
    static readonly bool[] Pressed = new bool[Enum.GetValues<Key>().Length];
    static readonly bool[] Released = new bool[Pressed.Length];

    public static bool WentDown(Key key) => Pressed[(int)key];

    public static bool WentUp(Key key) => Released[(int)key];

    internal static void Note(Key key, bool down) => (down ? Pressed : Released)[(int)key] = true;

    internal static void NextFrame()
    {
        Array.Clear(Pressed);
        Array.Clear(Released);
    }
}
