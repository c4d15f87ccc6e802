namespace pellatrove.dataSourcesObjs;

/// <summary>A help picture that appears once, after a number of moves at one place of the window.</summary>
public class PreviewMechanicItemDataSource(int camera, int mechanic, int move)
{
    public int camera = camera;

    /// <summary>The number of the help picture.</summary>
    public int mechanic = mechanic;

    public int move = move;
    public bool wasShown;
}
