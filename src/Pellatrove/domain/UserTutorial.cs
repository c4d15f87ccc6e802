using pellatrove.domain.answers;
using pellatrove.misc;

namespace pellatrove.domain;

/// <summary>How far the player has come in the lessons of the first levels.</summary>
public class UserTutorial : IParse
{
    public UserTutorial(ValueMap? data) => parse(data);

    /// <summary>-1 when they are over.</summary>
    public virtual int step { get; private set; }
    public virtual bool completed { get; private set; }

    /// <summary>No step, or one of 0 or less, ends the lessons; so do no data.</summary>
    public virtual void parse(ValueMap? data)
    {
        completed = !(data?.number("step") > 0);
        step = completed ? -1 : data!.integer("step");
    }
}
