namespace pellatrove.graphics.layers;

/// <summary>Shows where dropping items leave the board.</summary>
[NotBuiltYet]
public class DropArrowLayer;
