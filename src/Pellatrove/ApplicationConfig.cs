using pellatrove.loader;

namespace pellatrove;

/// <summary>The settings with which the game was started.</summary>
[NotBuiltYet]
public class ApplicationConfig
{
    static ApplicationConfig? _instance;

    /// <summary>The group of players in which levels are tried out; group 0 has the usual ones.</summary>
    public virtual int testAB { get; set; }

    /// <summary>1 in the player's first session.</summary>
    public virtual int firstSession { get; set; }

    public virtual VersionsFactory versionsFactory { get; } = new();

    public static ApplicationConfig getInstance() => _instance ??= new ApplicationConfig();
}
