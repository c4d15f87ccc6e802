using pellatrove.game.controllers;

namespace pellatrove.game.core.controllers.bossFight;

/// <summary>The bonus stones that the opponent gets when it is behind.</summary>
[NotBuiltYet]
public class BossAIBonusController : MechanicToCome;
