namespace pellatrove.game.camera;

/// <summary>Measures what was counted since the window of a large board came to its place.</summary>
public class CameraRequirmentCounter
{
    public bool active;

    /// <summary>The counts at the start.</summary>
    public LevelCounter? counter;

    /// <summary>The counts that go on.</summary>
    public LevelCounter? baseCounter;

    /// <summary>The counts are the computer opponent's.</summary>
    public bool boss;
}
