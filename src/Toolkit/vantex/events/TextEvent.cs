namespace vantex.events;

/// <summary>An event that carries a text.</summary>
public class TextEvent : Event
{
    public const string LINK = "link";
    public const string TEXT_INPUT = "textInput";

    public string text;

    public TextEvent(string type, bool bubbles = false, bool cancelable = false, string? text = null)
        : base(type, bubbles, cancelable)
    {
        this.text = text ?? "";
    }

    public override Event clone() => new TextEvent(type, bubbles, cancelable, text);

    public override string toString() => $"[TextEvent {describe()} text={text}]";
}
