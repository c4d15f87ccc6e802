using pellatrove.domain.singleton;

namespace pellatrove.localProgress.user;

/// <summary>The player as this device knows him.</summary>
[NotBuiltYet]
public class LocalUserDataProcessor : ISingleton
{
    static LocalUserDataProcessor? _instance;

    public LocalUserDataProcessor() => SingletonManager.getInstance().addSingleton(this);

    public LocalSyncProcessor sync { get; } = new();

    public static LocalUserDataProcessor getInstance() => _instance ??= new LocalUserDataProcessor();

    /// <summary>Writes to the disk now.</summary>
    public virtual void flush() { }

    public virtual void destroy() => _instance = null;
}
