using pellatrove.graphics;
using vantex.events;

namespace pellatrove.domain;

/// <summary>The one place through which everybody reaches the player's data and the long-lived services.</summary>
[NotBuiltYet]
public class Repository : EventDispatcher
{
    static Repository? _instance;

    public static Repository getInstance() => _instance ??= new Repository();

    public StoneFriendManager stoneFriendManager { get; } = new();
}
