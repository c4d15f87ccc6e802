namespace Platform;

/// <summary>The mouse with its primary button, or a finger.</summary>
public static class Pointer
{
    /// <summary>Where a press ends that the player hasn't ended himself.</summary>
    public static readonly Vec2 Nowhere = new(-10000, -10000);

    /// <summary>In drawn pixels from the top left corner, y downwards.</summary>
    public static Vec2 Place { get; private set; }

    public static bool Down { get; private set; }

    /// <summary>At most one of the two is true in a frame: a quick click takes two.</summary>
    public static bool WentDown { get; private set; }

    public static bool WentUp { get; private set; }

    /// <summary>Notches that the wheel was turned since the last frame, positive away from the player.</summary>
    public static float Wheel { get; private set; }

    /// <summary>A hand instead of an arrow, over what can be pressed.</summary>
    public static bool IsHand
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            Host.ShowHand(value);
        }
    }

    internal static void NextFrame()
    {
        WentDown = WentUp = false;
        Wheel = 0;
    }

    internal static void Move(Vec2 place) => Place = place;

    internal static void Turn(float notches) => Wheel += notches;

    internal static void Press(bool down)
    {
        (WentDown, WentUp) = (down && !Down, !down && Down);
        Down = down;
    }

    internal static void Reset()
    {
        NextFrame();
        Place = Vec2.Zero;
        Down = false;
    }
}
