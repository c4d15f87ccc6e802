namespace pellatrove.domain.top;

/// <summary>Ranks the player among friends over all levels.</summary>
[NotBuiltYet]
public class GameTopHelper
{
    static GameTopHelper? _instance;

    public static GameTopHelper getInstance() => _instance ??= new GameTopHelper();

    public virtual void resetCache() { }
    public virtual void friendsTop() { }
}
