using pellatrove.booster;

namespace pollywink.booster;

/// <summary>Knows which boosters this game has.</summary>
[NotBuiltYet]
public class PollywinkBoosterController : BoosterController;
