namespace pellatrove.domain.singleton;

/// <summary>A class with one shared instance, which is made anew after the game has restarted.</summary>
public interface ISingleton
{
    /// <summary>Lets go of everything and forgets the shared instance. Asks for no other class's instance.</summary>
    void destroy();
}
