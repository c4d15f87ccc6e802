namespace pellatrove.state;

/// <summary>The screen of the map, on which the player chooses a level.</summary>
[NotBuiltYet]
public class MapState : GameState
{
    public const string STATE_NAME = MAP_STATE;

    public override string stateName => STATE_NAME;
}
