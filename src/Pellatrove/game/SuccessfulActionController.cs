using System.Collections.Generic;
using pellatrove.game.requirements;

namespace pellatrove.game;

/// <summary>Judges whether the last move brought a goal nearer.</summary>
[NotBuiltYet]
public class SuccessfulActionController
{
    public virtual bool success => false;

    public virtual void setRequirements(List<LevelRequirement> uiRequirementList)
    {
    }

    public virtual void startMove()
    {
    }

    public virtual void endMove()
    {
    }
}
