namespace pellatrove.state;

/// <summary>A screen to which the player may return.</summary>
public class StateDO(string stateId, GameStateData? stateData)
{
    public string stateId { get; } = stateId;
    public GameStateData? stateData { get; } = stateData;
}
