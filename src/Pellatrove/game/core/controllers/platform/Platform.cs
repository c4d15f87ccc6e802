using pellatrove.game.stonesComponents;

namespace pellatrove.game.core.controllers.platform;

/// <summary>A rigid group of cells that travels over the board.</summary>
[NotBuiltYet]
public class Platform
{
    public PlatformData data { get; set; }
}
