/*
 * The player's character, with one plain BaseState for each thing he can do. He has no stages, so
 * animation names are used as HeroState gives them. Collecting and bonus making run as prepare,
 * wait and finish, and the transitions keep those steps in order.
 */
using pellatrove.game.hero.state;
using pellatrove.graphics.hero;
using static pellatrove.game.hero.HeroState;

namespace pellatrove.game.hero.protagonist;

/// <summary>The player's character, who sees what the player does and catches what flies to the goals.</summary>
public class ProtagonistHero(CharacterAnimationView? heroQuorlinView) : Hero(null, heroQuorlinView)
{
    public override void setupStates()
    {
        // A state used in the transitions below should be listed here too, so that it has
        // something to play.
        foreach (var state in (StateDescription[])
            [
                IDLE, COLLECT_ITEM, COLLECT_ITEM_IDLE, LAST_ACTION_TO_WIN, IDLE_ACTION, LAST_5_MOVES, SUCCESSFUL_MOVE, COLLECT_ITEM_FINISH,
                COLLECT_POSTER, COLLECT_POSTER_FINISH, PREPARE_SPAWN_BONUS, SPAWN_BONUS_IDLE, SPAWN_BONUS, LAST_5_MOVES_IDLE,
                LAST_5_MOVES_ACION_TO_WIN,
            ])
            addState(state, new BaseState(this, _heroQuorlinView, state));
    }

    public override void setupTransitions()
    {
        allow(IDLE, COLLECT_ITEM, LAST_ACTION_TO_WIN, IDLE_ACTION, LAST_5_MOVES, SUCCESSFUL_MOVE, COLLECT_POSTER, PREPARE_SPAWN_BONUS,
            LAST_5_MOVES_IDLE, LAST_5_MOVES_ACION_TO_WIN);
        allow(LAST_5_MOVES, LAST_5_MOVES_IDLE, LAST_5_MOVES_ACION_TO_WIN, SUCCESSFUL_MOVE);
        allow(LAST_5_MOVES_IDLE, LAST_5_MOVES_ACION_TO_WIN, COLLECT_ITEM, COLLECT_POSTER, SUCCESSFUL_MOVE, PREPARE_SPAWN_BONUS);
        // COLLECT_ITEM falls into its loop by itself; the finish has to be asked for, and may come
        // before the loop starts.
        allow(COLLECT_ITEM, COLLECT_ITEM_IDLE, COLLECT_ITEM_FINISH);
        allow(COLLECT_ITEM_IDLE, COLLECT_ITEM_FINISH);
        // Another item can be caught at once, but a bonus is reached only through another state,
        // such as IDLE.
        allow(COLLECT_ITEM_FINISH, IDLE, COLLECT_ITEM, SUCCESSFUL_MOVE, LAST_5_MOVES, LAST_ACTION_TO_WIN, LAST_5_MOVES_ACION_TO_WIN);
        // The only way out, so a poster once begun must be finished.
        allow(COLLECT_POSTER, COLLECT_POSTER_FINISH);
        allow(COLLECT_POSTER_FINISH, IDLE, COLLECT_POSTER, SUCCESSFUL_MOVE, LAST_5_MOVES, LAST_5_MOVES_ACION_TO_WIN, LAST_ACTION_TO_WIN);
        allow(IDLE_ACTION, IDLE);
        allow(SUCCESSFUL_MOVE, IDLE, LAST_5_MOVES_IDLE, LAST_ACTION_TO_WIN, LAST_5_MOVES, COLLECT_ITEM, COLLECT_POSTER, PREPARE_SPAWN_BONUS);
        allow(PREPARE_SPAWN_BONUS, SPAWN_BONUS_IDLE, SPAWN_BONUS);
        allow(SPAWN_BONUS_IDLE, SPAWN_BONUS, IDLE);
        // Going back to PREPARE_SPAWN_BONUS lets several bonuses follow each other without a rest.
        allow(SPAWN_BONUS, IDLE, SUCCESSFUL_MOVE, PREPARE_SPAWN_BONUS);
        // After the winning move only bonuses can follow. LAST_5_MOVES_ACION_TO_WIN has no
        // transitions out.
        allow(LAST_ACTION_TO_WIN, PREPARE_SPAWN_BONUS);
    }
}
