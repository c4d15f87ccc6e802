namespace pellatrove.game.core.controllers.bossFight;

/// <summary>The fight against a boss.</summary>
[NotBuiltYet]
public class BossFightController;
