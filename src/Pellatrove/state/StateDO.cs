namespace pellatrove.state;

/// <summary>A screen to which the player may return.</summary>
public record StateDO(string stateId, GameStateData? stateData);
