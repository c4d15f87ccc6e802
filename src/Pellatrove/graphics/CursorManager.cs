using vantex.geom;

namespace pellatrove.graphics;

/// <summary>The pointer's picture over the board. The game is made for touches and leaves the pointer as it is.</summary>
public class CursorManager
{
    public const string WAND_CURSOR = "CursorWand";
    public const string SWAP_CURSOR = "CursorSwap";
    public const string SWIPE_CURSOR = "CursorSwipe";
    public const string EXCALIBUR_CURSOR = "CursorExcalibur";
    public const string LOLLIPOP_CURSOR = "CursorLollipop";

    public virtual void setCursor(string name, Point position)
    {
    }

    public virtual void hideCursor(bool remember = false)
    {
    }

    public virtual void showLastCursor()
    {
    }

    public virtual string? cursorName() => null;
}
