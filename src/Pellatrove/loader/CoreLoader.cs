using pellatrove.domain.singleton;
using vantex.events;

namespace pellatrove.loader;

/// <summary>Knows what lies in which pack, and loads the packs that a screen needs.</summary>
[NotBuiltYet]
public class CoreLoader : EventDispatcher, ISingleton
{
    static CoreLoader? _instance;

    public CoreLoader()
    {
        _instance = this;
        SingletonManager.getInstance().addSingleton(this);
    }

    /// <summary>None until the application has made it.</summary>
    public static CoreLoader? getInstance() => _instance;

    public virtual bool commonCoreReady => false;

    public virtual void loadLanguage() { }

    public virtual void destroy() => _instance = null;
}
