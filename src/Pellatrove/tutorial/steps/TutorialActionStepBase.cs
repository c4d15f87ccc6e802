using dorrel.console;
using injection;
using pellatrove.domain.tutorial;
using vantex.events;

namespace pellatrove.tutorial.steps;

/// <summary>A lesson of several things to learn, one after another.</summary>
public abstract class TutorialActionStepBase(TutorialData tutorialData) : TutorialStepBase(tutorialData)
{
    const string CHANNEL = "Tutorial";

    [Injected] protected ITutorialManager _tutorialManager;
    [Injected] protected ITutorialView _tutorialView;
    [Injected] protected IEventDispatcher _ed;

    /// <summary>What is still to come, the next on top.</summary>
    protected readonly Stack<TutorialActionItem> _actionQueue = [];

    /// <summary>What the player is learning now.</summary>
    protected TutorialActionItem? _action;

    /// <summary>What the player has begun and not yet done.</summary>
    protected TutorialActionsData? _currentStartedData;

    public override bool active => _action != null;
    public override int actionIndex => _actionQueue.Count - 1;

    /// <summary>Serves what belongs to the present screen.</summary>
    protected abstract IInjector injector { get; }

    /// <returns>None for what this kind of lesson doesn't teach.</returns>
    public abstract TutorialActionItem? getAction(TutorialActionsData data);

    /// <summary>The player has done it.</summary>
    public abstract void next();

    /// <summary>Tells how far the player has come.</summary>
    protected abstract void report(int step, string description);

    public override void prepare()
    {
        dropQueue();
        _currentStartedData = null;
        foreach (var data in Enumerable.Reverse(tutorialData.stepData.actions))
        {
            if (getAction(data) is { } action) _actionQueue.Push(action);
            else Cc.errorch(CHANNEL, $"Level {level} can't teach:", data.actionType ?? "nothing");
        }
    }

    /// <summary>Goes on to the next thing that can be learned here. A lesson that can't be shown ends.</summary>
    /// <returns>Whether there is one.</returns>
    public virtual bool execute()
    {
        analyticsSendDoneStep();
        _action?.dispose();
        _action = null;
        try
        {
            while (_action == null && _actionQueue.TryPop(out var next))
            {
                next.intitUtils(this, injector);
                if (next.isPossible) _action = next;
            }
            _action?.apply(applyActionCallback);
        }
        catch (Exception e)
        {
            Cc.errorch(CHANNEL, $"The lesson {tutorialData.stepData.tutorialType} {level} is broken and ends:", e);
            dropQueue();
            return false;
        }
        return _action != null;
    }

    /// <summary>What has no name isn't reported.</summary>
    public virtual void analyticsSendStartStep(TutorialActionsData data)
    {
        if (data.analyticsKey == null) return;

        _currentStartedData = data;
        report(data.actionId, data.analyticsKey);
    }

    /// <summary>Does nothing when it was reported already.</summary>
    public virtual void analyticsSendDoneStep()
    {
        if (_currentStartedData is { } done) report(done.actionId, done.analyticsKey + "_Done");
        _currentStartedData = null;
    }

    /// <summary>The player can begin.</summary>
    public virtual void applyActionCallback() { }

    /// <summary>Lets the player end the lesson, if the script does.</summary>
    protected void skipUtils()
    {
        if (tutorialData.stepData.skip) _tutorialView.showSkip(skipTutorial);
    }

    /// <summary>The player has had enough.</summary>
    public virtual void skipTutorial()
    {
        _currentStartedData = null;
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
