namespace pellatrove.ui.constructor.elements;

/// <summary>A button that leads out of the game, such as to a store or to a page of the web, or out of its window.</summary>
public class UISecurityButton : UIButton;
