using pellatrove.game.data;
using vantex.events;

namespace pellatrove.game.events;

/// <summary>News of a poster under the ice.</summary>
public class PosterEvent(string pType, Poster poster, List<GameStone>? stones = null) : Event(pType)
{
    public const string REMOVE_POSTER = "remove_poster";

    public Poster poster { get; } = poster;
    public List<GameStone>? stones { get; } = stones;
}
