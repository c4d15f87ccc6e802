using pellatrove.domain;
using pellatrove.location;
using pellatrove.state;
using quenby.ui.menu;

namespace quenby.state;

/// <summary>This game's map.</summary>
public class QuenbyMapState : MapState
{
    public new const string STATE_NAME = MAP_STATE;

    public override void initUI()
    {
        _menu = new QuenbyMapMenu();
        base.initUI();
    }

    /// <summary>The location on which the player goes on: the last one that he has opened, if this version has it.</summary>
    public static int nextLocationId()
    {
        var location = int.Max(1, Repository.getInstance().user.findLastOpenedLocation());
        while (location > 1 && !LocationManager.isLocationExist(location)) location--;
        return location;
    }

    /// <summary>Leads a newcomer to the first level, and everybody else to the map.</summary>
    public static void openNextMap()
    {
        var repository = Repository.getInstance();
        if (repository.user.findLastLevel() == 1)
        {
            repository.selectedLevel = "lvl1";
            repository.stateManager.manualStateRequest(LEVEL_STATE, new GameStateData());
        }
        else
            repository.stateManager.manualStateRequest(
                MAP_STATE, new GameStateData { location = LocationManager.getLocationById(nextLocationId()) });
    }
}
