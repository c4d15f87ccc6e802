using pellatrove.domain;
using pellatrove.location;

namespace pollywink.location;

/// <summary>The way through all places.</summary>
public static class Journey
{
    /// <summary>The player has won the last level of the last place, and no other place is still to come.</summary>
    public static bool isOver =>
        LocationManager.getLastExistingLocation() is { } last && Repository.getInstance().user.isCompleteConcreteLevel(last.levelEnd)
        && !LocationManager.getAllLocationData().ContainsKey(last.location + 1);
}
