/*
 * Holds the character's states as shared objects, each naming an animation and the state that
 * follows it. Those made by important have priority 2 and lead on to an idle state, while the
 * repeating ones name no successor.
 */
using pellatrove.game.hero;

namespace quenby.game.hero;

/// <summary>What this game's character beside the board does, besides what all such characters do.</summary>
public static class QuenbyHeroState
{
    public static readonly StateDescription CLICK_1 = important("characterClick1", HeroState.IDLE);
    public static readonly StateDescription CLICK_2 = important("characterClick2", HeroState.IDLE);
    public static readonly StateDescription CLICK_3 = important("characterClick3", HeroState.IDLE);
    public static readonly StateDescription QUENBY_LAST_ACTION_TO_WIN =
        new("lastActionToWin", null, pRepeat: true, pPriority: 1, pCanBeQueued: true);
    public static readonly StateDescription DAMAGE = important("damage", HeroState.IDLE);

    /// <summary>
    /// Static fields are set in the order in which they are written, so both idle states must stand
    /// above the reactions that refer to them. Further down, they would be passed on as null.
    /// </summary>
    public static readonly StateDescription BOSS_AI_IDLE = new("characterPassiveIdle", null, pRepeat: true);
    public static readonly StateDescription BOSS_AI_DAMAGE_IDLE = new("damageIdle", null, pRepeat: true);
    public static readonly StateDescription BOSS_AI_DAMAGE = important("damage", BOSS_AI_DAMAGE_IDLE);
    public static readonly StateDescription BOSS_AI_DAMAGE_OUT = important("damageOut", BOSS_AI_IDLE);

    // The board sends the character in and out in every game.
    public static StateDescription CHARACTER_IN => HeroState.CHARACTER_IN;
    public static StateDescription CHARACTER_OUT => HeroState.CHARACTER_OUT;

    static StateDescription important(string animation, StateDescription next) => new(animation, next, pPriority: 2);
}
