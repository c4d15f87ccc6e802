namespace Platform;

/// <summary>What the player did and no frame has seen yet.</summary>
/// <remarks>
/// A frame sees the pointer move, or sees its button change, but never a change after anything else: so a click within one frame
/// becomes two, a quick swipe is dragged before it is let go, and a press is felt where it happened.
/// Whoever clicks again and again while nothing moves means one click: the others would hit what that opens.
/// </remarks>
static class InputQueue
{
    /// <summary>Pixels by which the hand may stir between two clicks on one thing.</summary>
    const float SamePlace = 20;

    static readonly Queue<InputEvent> _events = new();

    internal static void Add(in InputEvent e) => _events.Enqueue(e);

    internal static void Clear() => _events.Clear();

    /// <summary>Sets <see cref="Pointer"/> and <see cref="Keys"/> for the coming frame.</summary>
    internal static void BeginFrame()
    {
        Pointer.NextFrame();
        Keys.NextFrame();
        var dragged = false;
        while (_events.TryPeek(out var e) && !MustWait(e, dragged))
        {
            _events.Dequeue();
            dragged |= e.Kind == InputKind.Move && Pointer.Down && e.Place != Pointer.Place;
            if (!IsRepeated(e))
                Apply(e);
        }
    }

    /// <summary>Whether the button has been pressed again meanwhile, and the pointer hasn't left the place.</summary>
    static bool IsRepeated(InputEvent press) => press.Kind == InputKind.Press && _events
        .TakeWhile(e => MathF.Abs(e.Place.X - press.Place.X) + MathF.Abs(e.Place.Y - press.Place.Y) < SamePlace)
        .Any(static e => e.Kind == InputKind.Press);

    static bool MustWait(in InputEvent e, bool dragged) => e.Kind switch
    {
        InputKind.Move => Pointer.WentDown || Pointer.WentUp,
        InputKind.Press or InputKind.Release => Pointer.WentDown || Pointer.WentUp || dragged,
        _ => false,
    };

    static void Apply(in InputEvent e)
    {
        if (StandInWindow.Open is { } window && window.Takes(e))
            return;
        if (TextEntry.Open is { } entry && entry.Takes(e))
            return;
        switch (e.Kind)
        {
            case InputKind.Move:
                Pointer.Move(e.Place);
                break;
            case InputKind.Press or InputKind.Release:
                Pointer.Move(e.Place);
                Pointer.Press(e.Kind == InputKind.Press);
                break;
            case InputKind.Wheel:
                Pointer.Turn(e.Place.X);
                break;
            case InputKind.KeyDown or InputKind.KeyUp:
                Keys.Note(e.Key, e.Kind == InputKind.KeyDown);
                break;
        }
    }
}
