using pellatrove.graphics.hero;

namespace pellatrove.game.hero.state;

/// <summary>What a character does in one of his states.</summary>
public interface IState
{
    StateDescription stateKey { get; }

    /// <summary>Its animation has ended.</summary>
    bool finished { get; }

    void enterState();
    void exitState();
    void destruct();
}

/// <summary>Plays an animation: without end, or once and then asks for the state that follows.</summary>
public class BaseState(StateMachine hero, CharacterAnimationView? heroQuorlinView, StateDescription stateConfig) : IState
{
    protected readonly StateMachine _hero = hero;
    protected readonly CharacterAnimationView? _heroQuorlinView = heroQuorlinView;
    protected readonly StateDescription _stateConfig = stateConfig;

    public virtual StateDescription stateKey => _stateConfig;
    public virtual bool finished { get; protected set; }

    public virtual string animationLabelToPlay => _stateConfig.animationToPlay;

    public virtual void enterState()
    {
        finished = false;
        if (_stateConfig.repeat) _heroQuorlinView?.playStateAnimation(animationLabelToPlay);
        else _heroQuorlinView?.playStateAnimation(animationLabelToPlay, doRepeat: false, destroyCallBack);
    }

    /// <summary>What is interrupted never tells of its end.</summary>
    public virtual void exitState() => _heroQuorlinView?.deleteCompleteCallback();

    public virtual void destroyCallBack()
    {
        finished = true;
        _hero.transitionToState(_stateConfig.stateOnDestroy);
    }

    public virtual void destruct()
    {
    }
}
