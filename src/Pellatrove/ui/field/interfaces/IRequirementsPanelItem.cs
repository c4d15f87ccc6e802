using pellatrove.game.requirements;
using quorlin.display;

namespace pellatrove.ui.field.interfaces;

/// <summary>Shows one goal.</summary>
public interface IRequirementsPanelItem
{
    LevelRequirement requirement { get; }
    DisplayObjectContainer iconContainer { get; }

    /// <summary>Lies around the icon and the number.</summary>
    DisplayObject frame { get; }

    int count { get; set; }

    /// <summary>It counts when what flies to it arrives.</summary>
    bool frozen { get; set; }

    int getNeed();
}
