using dorrel.console;

namespace pellatrove.domain.singleton;

/// <summary>Knows every shared instance, so that a restart can end them all.</summary>
public class SingletonManager : ISingleton
{
    static SingletonManager? _instance;

    /// <summary>In the order in which they were made, beginning with the manager.</summary>
    public readonly List<ISingleton> managerSingletons;

    public SingletonManager() => managerSingletons = [this];

    public static SingletonManager getInstance() => _instance ??= new SingletonManager();

    public virtual void addSingleton(ISingleton instance) => managerSingletons.Add(instance);

    public virtual void destroy() => _instance = null;

    /// <summary>One that fails doesn't save the others: a restart is the only way out of an error.</summary>
    public virtual void destroyAllSingletons()
    {
        for (var i = 0; i < managerSingletons.Count; i++)
        {
            try
            {
                managerSingletons[i].destroy();
            }
            catch (Exception e)
            {
                Cc.error($"{managerSingletons[i].GetType().Name} did not end: {e}");
            }
        }
    }
}
