using injection;
using pellatrove.domain.tutorial;
using pellatrove.tutorial.steps;
using quorlin.display;
using IEventDispatcher = vantex.events.IEventDispatcher;

namespace pellatrove.tutorial.actionUtils;

/// <summary>Does one part of what a lesson teaches just now.</summary>
public abstract class TutorialActionUtil
{
    [Injected] protected IEventDispatcher _ed;
    [Injected] protected ITutorialView _tutorialView;

    protected TutorialActionItem _container;

    /// <summary>What is spoken of, if this part knows it.</summary>
    public virtual DisplayObject? target => null;

    /// <summary>Whether the screen has what is needed.</summary>
    public virtual bool isPossible => true;

    protected TutorialActionsData _actionsData => _container.data;

    /// <summary>Comes before the injection.</summary>
    public virtual void init(TutorialActionItem container, TutorialActionStepBase step) => _container = container;

    /// <param name="callback">To be called when the player can begin, if this part knows it.</param>
    public abstract void execute(Action callback);

    /// <summary>The window, or what is in it, has another size.</summary>
    public virtual void resize() { }

    /// <summary>The lesson goes on. Nothing may have been begun.</summary>
    public virtual void dispose() { }
}
