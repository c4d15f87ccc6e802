using pellatrove.ui.constructor;

namespace pellatrove.tutorial;

/// <summary>The window in which somebody speaks in a lesson.</summary>
[NotBuiltYet]
public class TutorialMessage : UIConstructor, ITutorialMessage;
