using pellatrove.ui.constructor.elements;

namespace pellatrove.ui.field;

/// <summary>The button of a booster, with the number that the player has.</summary>
[NotBuiltYet]
public class BoosterButton : UIButton;
