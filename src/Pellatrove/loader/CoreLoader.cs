using System.Collections.Generic;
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

    /// <summary>Queues what is asked for below; whoever needs it starts it.</summary>
    public virtual CoreResourceLoader loader { get; } = new("CORE_LOADER");

    /// <summary>Everything that came with the program can be used at once.</summary>
    public virtual bool commonCoreReady => true;
    public virtual bool levelSoundReady => true;

    public virtual void loadCommonData() { }
    public virtual bool isNeedLoadLanguage() => false;
    public virtual void loadLanguage() { }
    public virtual void loadFieldSound() { }
    public virtual void unloadFieldSound() { }
    public virtual void loadFieldBackground(int index) { }
    public virtual void loadBossAnimations(List<string> listToLoad) { }
    public virtual void loadFriendsPhoto() { }

    /// <summary>Loads the pictures of the board at once, with a loader of their own.</summary>
    public virtual CoreResourceLoader loadFieldGfxCore() => loader;

    /// <returns>Whether they have to be loaded.</returns>
    public virtual bool loadLocationLevels(int locationId) => false;

    public virtual void destroy()
    {
        CoreResourceLoader.killAllLoaders();
        _instance = null;
    }
}
