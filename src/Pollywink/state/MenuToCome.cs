using System;
using pellatrove.domain;
using pellatrove.state;
using vantex.events;

namespace pollywink.state;

/// <summary>Leads straight on to a level, until there is a menu.</summary>
[NotBuiltYet]
public class MenuToCome : GameState
{
    public const string STATE_NAME = MAIN_MENU;

    /// <summary>Developers choose them when they start the game.</summary>
    public static int level = 1, seed = GameStateData.NO_SEED;

    public override string stateName => STATE_NAME;

    public override bool needLoadServerData() => true;

    public override void loadServerData()
    {
        Repository.getInstance().selectedLevel = FormattableString.Invariant($"lvl{level}");
        dispatchEvent(new StateEvent(StateEvent.REQUEST_STATE, LEVEL_STATE, new GameStateData { replaySeed = seed }));
    }
}
