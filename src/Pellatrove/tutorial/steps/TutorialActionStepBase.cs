using System.Collections.Generic;
using System.Linq;
using dorrel.console;
using injection;
using pellatrove.domain.tutorial;
using vantex.events;

namespace pellatrove.tutorial.steps;

/// <summary>A lesson of several things to learn, one after another.</summary>
public abstract class TutorialActionStepBase(TutorialData tutorialData) : TutorialStepBase(tutorialData)
{
    [Injected] protected ITutorialManager _tutorialManager;
    [Injected] protected ITutorialView _tutorialView;
    [Injected] protected IEventDispatcher _ed;

    /// <summary>What is still to come, the next on top.</summary>
    protected readonly Stack<TutorialActionItem> _actionQueue = [];

    /// <summary>What the player is learning now.</summary>
    protected TutorialActionItem? _action;

    public override bool active => _action != null;
    public override int actionIndex => _actionQueue.Count - 1;

    /// <summary>Serves what belongs to the present screen.</summary>
    protected abstract IInjector injector { get; }

    /// <returns>None for what this kind of lesson doesn't teach.</returns>
    public abstract TutorialActionItem? getAction(TutorialActionsData data);

    /// <summary>The player has done it.</summary>
    public abstract void next();

    public override void prepare()
    {
        clean();
        dropQueue();
        foreach (var data in Enumerable.Reverse(tutorialData.stepData.actions))
        {
            if (getAction(data) is { } action) _actionQueue.Push(action);
            else Cc.errorch("Tutorial", $"Level {level} can't teach:", data.actionType ?? "nothing");
        }
    }

    /// <summary>Goes on to the next thing that can be learned here.</summary>
    /// <returns>Whether there is one.</returns>
    public virtual bool execute()
    {
        _action?.dispose();
        _action = null;
        while (_action == null && _actionQueue.TryPop(out var next))
        {
            next.initUtils(this, injector);
            if (next.isPossible) _action = next;
        }
        _action?.apply(applyActionCallback);
        return _action != null;
    }

    /// <summary>The player can begin.</summary>
    public virtual void applyActionCallback() { }

    /// <summary>The player has had enough.</summary>
    public virtual void skipTutorial()
    {
        dropQueue();
        clean();
        _ed.dispatchEvent(new TutorialEvent(TutorialEvent.SKIP));
    }

    /// <summary>What the player is learning now is the last.</summary>
    public virtual void dropQueue() => _actionQueue.Clear();

    public override void resize() => _action?.resize();

    public override void clean()
    {
        _tutorialView.hideBlocker(animate: false);
        _tutorialView.hideDialog();
        _action?.dispose();
        _action = null;
    }
}
