using System;
using pellatrove.domain;
using pellatrove.location;
using pellatrove.state;

namespace pollywink.state;

/// <summary>Leads straight on to a level, until there is a menu.</summary>
[NotBuiltYet]
public class MenuToCome : GameState
{
    public const string STATE_NAME = MAIN_MENU;

    /// <summary>Developers choose a level and its board when they start the game. Players get their next level.</summary>
    public static int? level;
    public static int seed = GameStateData.NO_SEED;

    public override string stateName => STATE_NAME;

    public override bool needLoadServerData() => true;

    public override void loadServerData()
    {
        var repository = Repository.getInstance();
        var next = level ?? repository.user.findLastLevel();
        if (LocationManager.getLocationFromLevel(next, allowNull: true) is not { exist: true }) next = 1;
        repository.selectedLevel = FormattableString.Invariant($"lvl{next}");
        dispatchEvent(new StateEvent(StateEvent.REQUEST_STATE, LEVEL_STATE, new GameStateData { replaySeed = seed }));
        (level, seed) = (null, GameStateData.NO_SEED);
    }
}
