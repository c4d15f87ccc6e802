namespace pellatrove.dataSourcesObjs;

/// <summary>A help picture that appears once, after a number of moves at one place of the window.</summary>
/// <param name="mechanic">The number of the help picture.</param>
public record PreviewMechanicItemDataSource(int camera, int mechanic, int move)
{
    public bool wasShown;
}
