using pellatrove.domain.answers;
using pellatrove.misc;

namespace pellatrove.domain.tutorial;

/// <summary>The goal that is spoken of in a lesson.</summary>
public class TutorialActionRequirementData : ITutorialRecord
{
    /// <summary>Its place on the panel, from 1; -1 for all goals, 0 for none.</summary>
    public int slotId = 1;

    public virtual void parse(ValueMap map) => slotId = map.integer("slotId");
}
