/*
 * Carries a line of the client's log to its listeners; clone is overridden so that a copy keeps
 * the text.
 */
using vantex.events;

namespace com.morvane.pellatrove.analytics.gameanalytics;

/// <summary>The client says what it does.</summary>
public class GALogEvent(string type, string text, bool bubbles = false, bool cancelable = false) : Event(type, bubbles, cancelable)
{
    public const string LOG = "GA_LOG_EVENT";

    public string text { get; } = text;

    public override Event clone() => new GALogEvent(type, text, bubbles, cancelable);
}
