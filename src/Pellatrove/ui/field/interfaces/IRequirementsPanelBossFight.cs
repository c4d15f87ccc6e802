using pellatrove.game.requirements;
using vantex.geom;

namespace pellatrove.ui.field.interfaces;

/// <summary>Shows the goals of a fight; everything means what it does in <see cref="IRequirementsPanel"/>.</summary>
public interface IRequirementsPanelBossFight
{
    void startAnimation();
    void updateCounters();
    void setRequirements(List<LevelRequirement> requirementsList);
    void decreaseCounter(LevelRequirement targetRequirement);
    int getCounterValue(LevelRequirement targetRequirement);
    void freezeCounter(LevelRequirement targetRequirement);
    void unfreezeCounter(LevelRequirement targetRequirement);
    IRequirementsItemBossFight? getItem(int id);
    Point? getPointForRequirement(LevelRequirement requirement);
    Point? getItemPoint(string itemName);
}
