/*
 * The table of states shared by all heroes, each with its animation, follower, priority and
 * whether it may wait. Static fields are set from top to bottom, so a follower must be declared
 * above the state that names it, or it would be null there. BaseState plays a repeating state
 * without an end callback, so such a state is left only when something asks for another.
 */
namespace pellatrove.game.hero;

/// <summary>What the character beside the board can do.</summary>
public static class HeroState
{
    /// <summary>Stands for every state where transitions are allowed; nobody enters it.</summary>
    public static readonly StateDescription ALL_STATES = new("All_STATES", null);

    /// <summary>
    /// The resting state, and the follower of most one-time actions below, so it has to come first.
    /// </summary>
    public static readonly StateDescription IDLE = new("characterPassiveIdle", null, pRepeat: true);
    public static readonly StateDescription IDLE_ACTION = new("characterIdle", IDLE);

    public static readonly StateDescription LAST_5_MOVES_IDLE = new("last5MovesIdle", null, pRepeat: true, pPriority: 1);
    /// <summary>
    /// Without a follower, the end of the animation passes null to transitionToState.
    /// </summary>
    public static readonly StateDescription LAST_5_MOVES_ACION_TO_WIN = important("last5MovesLastActionToWin", null);
    public static readonly StateDescription LAST_5_MOVES = important("last5Moves", LAST_5_MOVES_IDLE);
    public static readonly StateDescription LAST_ACTION_TO_WIN = important("lastActionToWin", null);
    public static readonly StateDescription CHANGE_STAGE_12 = important("changeSTG12", IDLE);
    public static readonly StateDescription CHANGE_STAGE_23 = important("changeSTG23", IDLE);
    public static readonly StateDescription PLAYER_LOSE = important("playerLoser", null);

    /// <summary>
    /// The only state here that sets repeatedFintished to false; the others keep the default, true.
    /// </summary>
    public static readonly StateDescription BLOCKER_IDLE =
        new("characterBlockerIdle", null, pRepeat: true, pPriority: 2, pRepeatedFintished: false);

    /// <summary>
    /// Leads into the waiting loop by itself, while SPAWN_BLOCKER or ABORT_SPAWN_BLOCKER has to be
    /// asked for to end the wait.
    /// </summary>
    public static readonly StateDescription PREPARE_SPAWN_BLOCKER =
        new("prepareSpawnBlocker", BLOCKER_IDLE, pPriority: 2, pCanBeQueued: true);

    public static readonly StateDescription SPAWN_BLOCKER = new("spawnBlocker", IDLE, pPriority: 2);
    public static readonly StateDescription ABORT_SPAWN_BLOCKER = new("abortSpawnBlocker", IDLE, pPriority: 2);

    public static readonly StateDescription COLLECT_ITEM_IDLE = new("collectingItemIdle", null, pRepeat: true, pPriority: 2);
    public static readonly StateDescription COLLECT_ITEM = new("collectingItem", COLLECT_ITEM_IDLE, pPriority: 2);
    public static readonly StateDescription COLLECT_ITEM_FINISH = new("collectingItemFinished", IDLE, pPriority: 2);
    public static readonly StateDescription SUCCESSFUL_MOVE = new("successfulMove", IDLE, pPriority: 1);
    /// <summary>
    /// Has no waiting loop, unlike COLLECT_ITEM, so COLLECT_POSTER_FINISH must be requested.
    /// </summary>
    public static readonly StateDescription COLLECT_POSTER = new("collectingPoster", null, pPriority: 2);
    public static readonly StateDescription COLLECT_POSTER_FINISH = new("collectingPosterFinished", IDLE, pPriority: 2);

    public static readonly StateDescription SPAWN_BONUS_IDLE = new("idleSpawnBooster", null, pRepeat: true, pPriority: 2);
    /// <summary>
    /// Same pattern as for the blocker: prepare, loop until asked, then SPAWN_BONUS and back to
    /// IDLE.
    /// </summary>
    public static readonly StateDescription PREPARE_SPAWN_BONUS =
        new("prepareSpawnBooster", SPAWN_BONUS_IDLE, pPriority: 2, pCanBeQueued: true);
    public static readonly StateDescription SPAWN_BONUS = new("spawnBooster", IDLE, pPriority: 2);

    public static readonly StateDescription CHARACTER_IN = new("characterIn", IDLE, pPriority: 2);
    public static readonly StateDescription CHARACTER_OUT = new("characterOut", null, pPriority: 2);

    /// <summary>
    /// These are also endings of animation names: the opponent's IDLE in the first stage plays
    /// "characterPassiveIdleSTG1". Changing one changes which animations are looked up.
    /// </summary>
    public const string STG1 = "STG1";
    public const string STG2 = "STG2";
    public const string STG3 = "STG3";

    /// <summary>
    /// Priority 1 and allowed to wait; the states at priority 2 rank above these.
    /// </summary>
    static StateDescription important(string animation, StateDescription? next) =>
        new(animation, next, pPriority: 1, pCanBeQueued: true);
}
