using vantex.events;

namespace pellatrove.game.events;

/// <summary>Hands the explosions of a step to the views, with the combinations that they came from.</summary>
public class ExploderEvent(string type, List<Explosion> explosions, List<Combination> combinations) : Event(type)
{
    public const string EXPLOSION_VIEW = "explosionView";

    public List<Explosion> explosions { get; } = explosions;
    public List<Combination> combinations { get; } = combinations;
}
