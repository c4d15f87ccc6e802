/*
 * Base of the characters beside the board, a state machine whose subclasses supply the states and
 * the transitions between them. The constructor calls both setup methods and then enters the
 * default state, so a new hero is already playing.
 */
using pellatrove.game.hero.state;
using pellatrove.graphics.hero;
using quorlin.display;

namespace pellatrove.game.hero;

/// <summary>A character beside the board. He begins idle.</summary>
public abstract class Hero : StateMachine
{
    protected readonly CharacterAnimationView? _heroQuorlinView;

    protected Hero(string? curStage, CharacterAnimationView? heroQuorlinView)
    {
        (this.curStage, _heroQuorlinView) = (curStage ?? "", heroQuorlinView);
        // Runs before the body of a subclass constructor. The view and stage are set above because
        // the states take the view when made and may read the stage on entering.
        setupStates();
        setupTransitions();
        transitionToState(getDefaultState());
    }

    /// <summary>How far he has come in the fight; empty for who knows no stages.</summary>
    public virtual string curStage { get; set; }

    public virtual StateDescription getDefaultState() => HeroState.IDLE;

    public abstract void setupStates();
    public abstract void setupTransitions();

    public virtual DisplayObjectContainer? quorlinStoneContainer() => _heroQuorlinView?.getStoneContainer();
    public virtual DisplayObjectContainer? quorlinPosterContainer() => _heroQuorlinView?.getPosterContainer();

    /// <summary>
    /// Allows one direction only; the way back needs its own call.
    /// </summary>
    protected void allow(StateDescription from, params StateDescription[] to)
    {
        foreach (var state in to) addTransition(from, state);
    }
}
