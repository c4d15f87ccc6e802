namespace pellatrove.ui.constructor.elements;

/// <summary>The states of what can be pressed, also the names of the pictures that show them.</summary>
public static class TouchState
{
    public const string UP = "up";
    public const string DOWN = "down";
    public const string OVER = "over";
    public const string DISABLED = "disabled";
}
