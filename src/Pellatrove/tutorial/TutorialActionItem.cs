using injection;
using pellatrove.domain.tutorial;
using pellatrove.tutorial.actionUtils;
using pellatrove.tutorial.steps;
using quorlin.display;

namespace pellatrove.tutorial;

/// <summary>One thing to learn in a lesson. Each of its helpers does a part of it: dims, speaks, waits for the player.</summary>
public class TutorialActionItem(TutorialActionsData data, params IReadOnlyList<TutorialActionUtil> utils)
{
    public TutorialActionsData data { get; } = data;

    /// <summary>What is spoken of; none for the whole board.</summary>
    public virtual DisplayObject? target => utils.Select(static util => util.target).FirstOrDefault(static target => target != null);

    /// <summary>Whether the player can do it here. Otherwise the lesson goes on without it.</summary>
    public virtual bool isPossible => utils.All(static util => util.isPossible);

    /// <param name="injector">Serves what belongs to the present screen.</param>
    public virtual void intitUtils(TutorialActionStepBase step, IInjector injector)
    {
        foreach (var util in utils)
        {
            util.init(this, step);
            injector.injectInto(util);
        }
    }

    /// <param name="callback">Called once or more, when the player can begin.</param>
    public virtual void apply(Action callback)
    {
        foreach (var util in utils) util.execute(callback);
    }

    public virtual void resize()
    {
        foreach (var util in utils) util.resize();
    }

    public virtual void dispose()
    {
        foreach (var util in utils) util.dispose();
    }
}
