namespace vantex.events;

/// <summary>Tells that reading or loading failed.</summary>
public class IOErrorEvent : ErrorEvent
{
    public const string IO_ERROR = "ioError";

    public IOErrorEvent(string inType, bool bubbles = true, bool cancelable = false, string? text = null, int id = 0)
        : base(inType, bubbles, cancelable, text, id)
    {
    }

    public override Event clone() => new IOErrorEvent(type, bubbles, cancelable, text, errorID);

    public override string toString() => $"[IOErrorEvent {describe()} text={text} errorID={errorID}]";
}
