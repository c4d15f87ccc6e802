using pellatrove.game.hero;
using vantex.events;

namespace pellatrove.game.events;

/// <summary>Asks the character beside the board to do something.</summary>
public class HeroEvent(string eventType, StateDescription? stateDescription = null, string? playType = null) : Event(eventType)
{
    public const string PLAY = "play";

    /// <summary>No stone that the goals want is left in sight; carries nothing.</summary>
    public const string FLY_TO_PANEL = "FlyToPanel";

    public StateDescription? stateDescription { get; } = stateDescription;
    public string? playType { get; } = playType;
}
