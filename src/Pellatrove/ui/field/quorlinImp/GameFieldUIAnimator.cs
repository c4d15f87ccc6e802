using vantex.events;

namespace pellatrove.ui.field.quorlinImp;

/// <summary>Slides the panels of a level in and out.</summary>
[NotBuiltYet]
public class GameFieldUIAnimator : EventDispatcher;
