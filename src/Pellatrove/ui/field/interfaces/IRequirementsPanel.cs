using pellatrove.game.requirements;
using vantex.geom;

namespace pellatrove.ui.field.interfaces;

/// <summary>Shows the goals of a level.</summary>
public interface IRequirementsPanel
{
    /// <summary>The name of the level.</summary>
    string? lvlNum { set; }

    void startAnimation();

    /// <summary>Shows what is left of every goal that isn't frozen.</summary>
    void updateCounters();

    /// <summary>Something for this goal has arrived.</summary>
    void decreaseCounter(LevelRequirement targetRequirement);

    /// <summary>Something flies to this goal: it counts when that arrives.</summary>
    void freezeCounter(LevelRequirement targetRequirement);
    void unfreezeCounter(LevelRequirement targetRequirement);

    void tutorialAnimation(string name);
    void setRequirements(List<LevelRequirement> requirementsList);

    /// <summary>None behind the last.</summary>
    IRequirementsPanelItem? getRequirementItem(int id);

    /// <summary>The icon of a goal on the stage; none when the goal isn't shown.</summary>
    Point? getPointForRequirement(LevelRequirement requirement);

    /// <summary>The same for the first goal of a type or with a name.</summary>
    Point? getItemPoint(string itemName);
}
