using quorlin.display;
using vantex.geom;

namespace pellatrove.ui.field.interfaces;

/// <summary>Shows what the player and the computer opponent have reached.</summary>
public interface IRequirementsPanelBossAI
{
    DisplayObjectContainer? playerRequirementContainer { get; }
    DisplayObjectContainer? bossRequirementContainer { get; }

    bool isNotFlyRequirements();
    void updateCounters();

    /// <summary>Marks whose turn it is.</summary>
    void updateGlow();

    Point getTargetPoint();
}
