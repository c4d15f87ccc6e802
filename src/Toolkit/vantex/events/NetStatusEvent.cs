namespace vantex.events;

/// <summary>Tells about the state of a connection.</summary>
public class NetStatusEvent(string type) : Event(type)
{
    public object? info;
}
