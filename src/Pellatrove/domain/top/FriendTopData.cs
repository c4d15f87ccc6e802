namespace pellatrove.domain.top;

/// <summary>One entry of a level's top.</summary>
[NotBuiltYet]
public class FriendTopData
{
    public string? socialId;
    public int scores;
}
