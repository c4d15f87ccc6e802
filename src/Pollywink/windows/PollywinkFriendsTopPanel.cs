using pellatrove.windows;

namespace pollywink.windows;

/// <summary>The five best friends.</summary>
public class PollywinkFriendsTopPanel : FriendsTopPanel
{
    public override int maxFriendsCount() => 5;

    public override FriendTopItem createTopItem(int type) => new PollywinkFriendTopItem(TYPE_DEFAULT);
}
