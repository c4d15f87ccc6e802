namespace vantex.display;

/// <summary>Keeps what services set on the stage and read back.</summary>
public class Stage : Sprite
{
    public StageDisplayState? displayState;
    public int fullScreenHeight;
    public uint color;
}
