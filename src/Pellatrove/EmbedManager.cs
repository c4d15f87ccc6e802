using Platform;

namespace pellatrove;

/// <summary>What lies beside the program, and is there before anything is loaded.</summary>
[NotBuiltYet]
public class EmbedManager
{
    static EmbedManager? _instance;

    public static EmbedManager getInstance() => _instance ??= new EmbedManager();

    /// <param name="resourcePath">Without its extension. A text that isn't there is none.</param>
    public virtual string? getText(string resourcePath) => Host.Shipped.Text(resourcePath);
}
