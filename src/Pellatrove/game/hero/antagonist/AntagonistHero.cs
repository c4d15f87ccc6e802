/*
 * The opponent's states and the moves allowed between them. The Hero constructor starts him in
 * STG1 and calls the two setup methods. Most of his states add the current stage to the animation
 * name, so the same state looks different as the fight goes on. The stage is raised only by
 * entering one of the two change states, which the final-move states and the changes themselves
 * play without that ending.
 */
using pellatrove.game.hero.state;
using pellatrove.graphics.hero;
using static pellatrove.game.hero.HeroState;

namespace pellatrove.game.hero.antagonist;

/// <summary>The opponent, who puts obstacles onto the board and looks different in each stage of the fight.</summary>
public class AntagonistHero(CharacterAnimationView? heroQuorlinView) : Hero(STG1, heroQuorlinView)
{
    public override void setupStates()
    {
        // The stage changes need classes of their own, since entering them also sets curStage.
        addState(CHANGE_STAGE_12, new ChangeState1to2(this, _heroQuorlinView, CHANGE_STAGE_12));
        addState(CHANGE_STAGE_23, new ChangeState2to3(this, _heroQuorlinView, CHANGE_STAGE_23));
        foreach (var state in (StateDescription[])
            [
                IDLE, IDLE_ACTION, LAST_5_MOVES, LAST_5_MOVES_IDLE, PREPARE_SPAWN_BLOCKER, BLOCKER_IDLE, SPAWN_BLOCKER, ABORT_SPAWN_BLOCKER,
                PLAYER_LOSE,
            ])
            addState(state, new AntagonistBaseState(this, _heroQuorlinView, state));
        // These animations exist under one name for all stages, so the class leaves the ending
        // off.
        foreach (var state in (StateDescription[])[LAST_ACTION_TO_WIN, LAST_5_MOVES_ACION_TO_WIN])
            addState(state, new AntagonistLastActionToWinState(this, _heroQuorlinView, state));
    }

    public override void setupTransitions()
    {
        // The hub: most actions start here and come back here. PLAYER_LOSE and the two winning
        // states get no transitions of their own below.
        allow(IDLE, CHANGE_STAGE_12, CHANGE_STAGE_23, IDLE_ACTION, PLAYER_LOSE, LAST_5_MOVES, LAST_5_MOVES_IDLE, PREPARE_SPAWN_BLOCKER,
            LAST_ACTION_TO_WIN, LAST_5_MOVES_ACION_TO_WIN);
        // The second change may follow the first directly, without a rest in IDLE.
        allow(CHANGE_STAGE_12, CHANGE_STAGE_23, IDLE, PREPARE_SPAWN_BLOCKER);
        allow(CHANGE_STAGE_23, IDLE, PREPARE_SPAWN_BLOCKER);
        // The marker takes the place of a list of targets.
        allow(LAST_5_MOVES_IDLE, ALL_STATES);
        allow(LAST_5_MOVES, ALL_STATES);
        // The spawn can be carried out or called off before the waiting loop has begun.
        allow(PREPARE_SPAWN_BLOCKER, BLOCKER_IDLE, ABORT_SPAWN_BLOCKER, SPAWN_BLOCKER);
        allow(BLOCKER_IDLE, ABORT_SPAWN_BLOCKER, SPAWN_BLOCKER);
        allow(IDLE_ACTION, IDLE);
        allow(SPAWN_BLOCKER, IDLE, CHANGE_STAGE_12, CHANGE_STAGE_23, LAST_5_MOVES);
        allow(ABORT_SPAWN_BLOCKER, IDLE, CHANGE_STAGE_12, CHANGE_STAGE_23, LAST_5_MOVES, LAST_5_MOVES_ACION_TO_WIN);
    }
}

/// <summary>Has an animation for each stage.</summary>
public class AntagonistBaseState(Hero hero, CharacterAnimationView? heroQuorlinView, StateDescription stateConfig)
    : BaseState(hero, heroQuorlinView, stateConfig)
{
    /// <summary>
    /// The base class keeps the hero as a StateMachine, which is too general for curStage.
    /// </summary>
    protected Hero opponent => hero;

    /// <summary>
    /// Read anew at each call: "spawnBlocker" in STG2 gives "spawnBlockerSTG2".
    /// </summary>
    public override string animationLabelToPlay => base.animationLabelToPlay + opponent.curStage;
}

/// <summary>Looks the same in all stages.</summary>
public class AntagonistLastActionToWinState(Hero hero, CharacterAnimationView? heroQuorlinView, StateDescription stateConfig)
    : AntagonistBaseState(hero, heroQuorlinView, stateConfig)
{
    public override string animationLabelToPlay => _stateConfig.animationToPlay;
}

/// <summary>Brings him to the next stage.</summary>
public abstract class ChangeStageState(Hero hero, CharacterAnimationView? heroQuorlinView, StateDescription stateConfig, string stage)
    : AntagonistBaseState(hero, heroQuorlinView, stateConfig)
{
    /// <summary>
    /// The name already tells both stages, as in "changeSTG12", so none is added.
    /// </summary>
    public override string animationLabelToPlay => _stateConfig.animationToPlay;

    public override void enterState()
    {
        // Set on entering, not at the end, so a change that is interrupted still counts and the
        // next state already uses the new stage.
        opponent.curStage = stage;
        base.enterState();
    }
}

/// <summary>
/// Sets STG2 whatever the stage was before; the order of stages rests on who asks for the change.
/// </summary>
public class ChangeState1to2(Hero hero, CharacterAnimationView? heroQuorlinView, StateDescription stateConfig)
    : ChangeStageState(hero, heroQuorlinView, stateConfig, STG2);

public class ChangeState2to3(Hero hero, CharacterAnimationView? heroQuorlinView, StateDescription stateConfig)
    : ChangeStageState(hero, heroQuorlinView, stateConfig, STG3);
