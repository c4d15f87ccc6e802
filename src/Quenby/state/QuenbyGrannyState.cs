using pellatrove.state;

namespace quenby.state;

/// <summary>A scene between two maps, or the opening comic.</summary>
[NotBuiltYet]
public class QuenbyGrannyState : GameState
{
    public const string STATE_NAME = "granny_state";

    public override string stateName => STATE_NAME;

    public override void start()
    {
        base.start();
        QuenbyMapState.openNextMap();
    }
}
