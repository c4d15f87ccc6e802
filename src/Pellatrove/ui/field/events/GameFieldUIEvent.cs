using vantex.events;

namespace pellatrove.ui.field.events;

/// <summary>The panels have come, or gone.</summary>
public class GameFieldUIEvent(string type) : Event(type)
{
    public const string SHOW_COMPLETE = "show_complete";
    public const string HIDE_COMPLETE = "hide_complete";
}
