using pellatrove.domain;
using pellatrove.location;
using pellatrove.state;

namespace pollywink.location;

/// <summary>The way through all places.</summary>
public static class Journey
{
    /// <summary>The player has won the last level of the last place, and no other place is still to come.</summary>
    public static bool isOver =>
        LocationManager.getLastExistingLocation() is { } last && Repository.getInstance().user.isCompleteConcreteLevel(last.levelEnd)
        && !LocationManager.getAllLocationData().ContainsKey(last.location + 1);

    /// <summary>Leads the player to where he was. Newcomers, and who waits for new levels, come to the tree of cats.</summary>
    public static void goOn()
    {
        var (states, user) = (Repository.getInstance().stateManager, Repository.getInstance().user);
        if (user.findLastLevel() == 1)
            states.manualStateRequest(GameState.TUTORIAL_TREE);
        else if (Repository.getInstance().levelResult.endedLevel is { } won)
            states.manualStateRequest(GameState.MAP_STATE, new GameStateData { location = LocationManager.getLocationFromLevel(won.level) });
        else if (user.findLastOpenedLocation(false, true) is var location && LocationManager.isLocationExist(location))
            states.manualStateRequest(GameState.MAP_STATE, new GameStateData { location = LocationManager.getLocationById(location) });
        else
            states.manualStateRequest(GameState.TREE_STATE);
    }
}
