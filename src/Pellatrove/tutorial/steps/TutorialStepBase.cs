using pellatrove.domain.tutorial;
using vantex.events;

namespace pellatrove.tutorial.steps;

/// <summary>A lesson of the script. It sends <see cref="TutorialEvent.COMPLETE_STEP"/> when it is over.</summary>
public abstract class TutorialStepBase(TutorialData tutorialData) : EventDispatcher
{
    public virtual TutorialData tutorialData { get; } = tutorialData;

    /// <summary>The level in which the lesson is given; 0 for lessons elsewhere.</summary>
    public virtual int level => 0;

    /// <summary>It is being given.</summary>
    public virtual bool active => false;

    /// <summary>How many things the player still has to learn after the present one, less one.</summary>
    public virtual int actionIndex => -1;

    /// <summary>Waits for what begins the lesson, unless the manager does.</summary>
    public virtual void subscribe() { }

    /// <summary>The lesson is about to begin.</summary>
    public virtual void prepare() { }

    /// <summary>The window, or what is in it, has another size.</summary>
    public virtual void resize() { }

    /// <summary>Ends the lesson wherever it is.</summary>
    public virtual void clean() { }
}
