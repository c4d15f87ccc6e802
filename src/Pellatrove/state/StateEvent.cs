using vantex.events;

namespace pellatrove.state;

/// <summary>A screen is asked for, or has come.</summary>
public class StateEvent(string type, string? stateId = null, GameStateData? stateData = null) : Event(type)
{
    public const string REQUEST_STATE = "request_state";

    /// <summary>Back to the screen before. It needs neither name nor data.</summary>
    public const string REQUEST_LAST_STATE = "request_last_state";

    /// <summary>Like <see cref="REQUEST_STATE"/>, but the way back stays as it is.</summary>
    public const string REQUEST_RELOAD_STATE = "request_reload_state";

    /// <summary>The new screen is built; the old one is gone.</summary>
    public const string STATE_SWITCHED = "stateSwitched";

    /// <summary>The new screen is seen and can be used.</summary>
    public const string STATE_STARTED = "stateStarted";

    public string? stateId { get; } = stateId;
    public GameStateData? stateData { get; } = stateData;

    public override Event clone() => new StateEvent(this.type, stateId, stateData);
}
