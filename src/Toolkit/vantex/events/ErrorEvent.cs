namespace vantex.events;

/// <summary>Tells that something failed, with a text and an error number.</summary>
public class ErrorEvent : TextEvent
{
    public const string ERROR = "error";

    public int errorID;

    public ErrorEvent(string type, bool bubbles = false, bool cancelable = false, string? text = null, int id = 0)
        : base(type, bubbles, cancelable, text)
    {
        errorID = id;
    }

    public override Event clone() => new ErrorEvent(type, bubbles, cancelable, text, errorID);

    public override string toString() => $"[ErrorEvent {describe()} text={text} errorID={errorID}]";
}
