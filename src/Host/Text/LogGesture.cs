namespace Platform;

/// <summary>Waits for a tester to ask for the console.</summary>
sealed class LogGesture
{
    const float HoldSeconds = 3;

    Vec2 _pressed;
    float _held;

    internal void Watch(float seconds)
    {
        if (!Pointer.Down || Pointer.WentDown || Pointer.Place != _pressed)
            (_pressed, _held) = (Pointer.Place, 0);
        else
            _held += seconds;
        if (_held < HoldSeconds && !Keys.WentDown(Key.F1))
            return;
        _held = float.NegativeInfinity;
        LogConsole.Visible = true;
    }
}
