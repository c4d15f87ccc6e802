using vantex.events;

namespace pellatrove.tutorial.steps;

/// <summary>One lesson.</summary>
[NotBuiltYet]
public class TutorialStepBase : EventDispatcher
{
    /// <summary>What the player is learning now.</summary>
    public virtual int actionIndex => 0;
}
