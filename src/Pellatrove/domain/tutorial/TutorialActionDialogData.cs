using pellatrove.domain.answers;
using pellatrove.misc;

namespace pellatrove.domain.tutorial;

/// <summary>How and where somebody speaks in a lesson.</summary>
public class TutorialActionDialogData : ITutorialRecord
{
    public const string? NONE = null;
    public const string CLOSE_DIALOG = "closeDialog";

    public bool show;

    /// <summary>The whole screen is dimmed behind the message.</summary>
    public bool drawBlocker;

    /// <summary><see cref="CLOSE_DIALOG"/> for a button that closes the message.</summary>
    public string? buttonCallback;

    /// <summary>Whether the position is a cell of the board.</summary>
    public bool cellPivot;

    /// <summary>Whether a high window has a position of its own, and a wide one of a mobile device.</summary>
    public bool portrait, landscape;

    /// <summary>The position, from the thing that is spoken of.</summary>
    public float cellX, cellY;

    /// <inheritdoc cref="landscape"/>
    public float cellLX, cellLY, cellPX, cellPY;

    /// <summary>The name of a direction on the board.</summary>
    public string? direction = "RIGHT";

    /// <summary>How many moves the player makes while the message is there.</summary>
    public int moves = 1;

    /// <summary>Who speaks looks the other way.</summary>
    public bool flip;

    /// <summary>In percent. Those for the two layouts count where they are above 0.</summary>
    public int scale = 100, scaleL, scaleP;

    /// <summary>Who speaks: 0 for the friendly face, 1 for the happy one.</summary>
    public int iconId;

    /// <summary>The message closes by itself after so long; 0 for never.</summary>
    public int timeoutMs;

    public virtual void parse(ValueMap map)
    {
        show = map.flag("show");
        drawBlocker = map.flag("drawBlocker");
        buttonCallback = map.text("buttonCallback");
        cellPivot = map.flag("cellPivot");
        (portrait, landscape) = (map.flag("portrait"), map.flag("landscape"));
        (cellX, cellY) = ((float)map.number("cellX"), (float)map.number("cellY"));
        (cellLX, cellLY) = ((float)map.number("cellLX"), (float)map.number("cellLY"));
        (cellPX, cellPY) = ((float)map.number("cellPX"), (float)map.number("cellPY"));
        direction = map.text("direction");
        moves = Math.Max(1, map.integer("moves"));
        flip = map.flag("flip");
        (scale, scaleL, scaleP) = (map.integer("scale", missing: 100), map.integer("scaleL"), map.integer("scaleP"));
        iconId = map.integer("iconId");
        timeoutMs = map.integer("timeoutMs");
    }
}
