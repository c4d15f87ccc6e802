using pellatrove.domain.answers;
using pellatrove.misc;

namespace pellatrove.domain.top;

/// <summary>One entry of a level's top.</summary>
public class FriendTopData(ValueMap? data = null)
{
    /// <summary>A friend who could be invited.</summary>
    public bool notInGame;

    public string? socialId = data?.text("socialId");
    public int scores = data?.integer("scores") ?? 0;

    /// <summary>1 for the first.</summary>
    public int place;
}
