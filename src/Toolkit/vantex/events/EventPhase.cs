namespace vantex.events;

/// <summary>The phases an event can be in; the bus itself never changes the phase.</summary>
public static class EventPhase
{
    public const int CAPTURING_PHASE = 0;
    public const int AT_TARGET = 1;
    public const int BUBBLING_PHASE = 2;
}
