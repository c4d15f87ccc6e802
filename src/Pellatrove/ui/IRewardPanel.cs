using quorlin.display;

namespace pellatrove.ui;

/// <summary>Rewards fly to it.</summary>
public interface IRewardPanel
{
    DisplayObject getTargetIcon();
}
