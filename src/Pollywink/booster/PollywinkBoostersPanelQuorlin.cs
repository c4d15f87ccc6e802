using injection;
using pellatrove.booster;
using pellatrove.ui.field;

namespace pollywink.booster;

/// <summary>The three boosters of this game.</summary>
public class PollywinkBoostersPanelQuorlin : BoostersPanelQuorlin
{
    [Element("BoosterWandButton")] protected BoosterButton _wandButton;
    [Element("BoosterClawButton")] protected BoosterButton _pawButton;
    [Element("BoosterSwapButton")] protected BoosterButton _swapButton;

    /// <summary>Has no use yet.</summary>
    [Element("BoosterFlowerButton")] protected BoosterButton? _flowerButton;

    public override Dictionary<string, BoosterData> boosterMap { get; } = [];

    public override void onUIInitialized()
    {
        add("wand", _wandButton);
        add("paw", _pawButton);
        add("move", _swapButton);
        base.onUIInitialized();
    }

    void add(string name, BoosterButton button) => boosterMap[name] = new BoosterData(name, button, exists: true);
}
