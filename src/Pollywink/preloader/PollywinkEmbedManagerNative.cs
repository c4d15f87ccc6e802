using pellatrove;

namespace pollywink.preloader;

/// <summary>Names what came with this game's program.</summary>
public class PollywinkEmbedManagerNative : EmbedManager
{
    // How many of each animation to make ready.
    public const string GRAPHICS_CONFIG_EFFECTS = "graphicsConfigEffects";
    public const string GRAPHICS_CONFIG_STONES = "graphicsConfigStones";

    /// <summary>Becomes the one for the whole game, unless there is one.</summary>
    public new static EmbedManager getInstance() => _instance ??= new PollywinkEmbedManagerNative();
}
