using pellatrove.game.controllers;

namespace pellatrove.game.core.controllers.bossFight;

/// <summary>The obstacles that a boss puts onto the board.</summary>
[NotBuiltYet]
public class BossFightSpawnBlockers : MechanicToCome;
