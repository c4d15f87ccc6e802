using pellatrove.graphics.gfx;

namespace pollywink.graphics.gfx;

/// <summary>The travelling stones of this game, which all look the same.</summary>
[NotBuiltYet]
public class PollywinkMotionGfx : MotionGfx;
