namespace pellatrove.game.core.controllers.bossFight;

/// <summary>One active task of a boss fight.</summary>
[NotBuiltYet]
public class BossFightData
{
    public int queue { get; set; }
}
