using quorlin.display;

namespace pellatrove.ui.field.interfaces;

/// <summary>Shows one goal of a fight.</summary>
public interface IRequirementsItemBossFight
{
    DisplayObjectContainer iconContainer { get; }
}
