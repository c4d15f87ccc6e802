namespace pellatrove.game.camera;

/// <summary>A place of the window on a large board, and what must happen before the window moves there.</summary>
public class CameraItem(int posX, int posY, List<CameraRequirement>? requirements = null)
{
    /// <summary>All requirements must be met.</summary>
    public const string TRIGGER_MODE_AND = "AND";

    /// <summary>One met requirement is enough.</summary>
    public const string TRIGGER_MODE_OR = "OR";

    /// <summary>The cell in the middle of the window.</summary>
    public int posX { get; set; } = posX;
    public int posY { get; set; } = posY;

    public List<CameraRequirement> requirements { get; set; } = requirements ?? [];
    public string triggerMode { get; set; } = TRIGGER_MODE_AND;

    /// <summary>Blockers that are bound to the window are destroyed while it stands here.</summary>
    public bool destroyBlockers { get; set; }

    /// <summary>Above 0, takes the place of the level's setting while the window stands here.</summary>
    public int ghostPeriod { get; set; }
    public int ghostOnFieldCount { get; set; }
}
