namespace vantex.display;

/// <summary>Whether the game fills the screen. Compared by reference.</summary>
public class StageDisplayState
{
    public static readonly StageDisplayState FULL_SCREEN = new();
    public static readonly StageDisplayState FULL_SCREEN_INTERACTIVE = new();
    public static readonly StageDisplayState NORMAL = new();
}
