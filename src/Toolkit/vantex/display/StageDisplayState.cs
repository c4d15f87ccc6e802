namespace vantex.display;

/// <summary>Whether the game fills the screen. Compared by reference; its text is the type of the event that asks for it.</summary>
public class StageDisplayState(string type)
{
    public static readonly StageDisplayState FULL_SCREEN = new("fullScreen");
    public static readonly StageDisplayState FULL_SCREEN_INTERACTIVE = new("fullScreenInteractive");
    public static readonly StageDisplayState NORMAL = new("normal");

    public override string ToString() => type;
}
