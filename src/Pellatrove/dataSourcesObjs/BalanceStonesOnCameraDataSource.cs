namespace pellatrove.dataSourcesObjs;

/// <summary>The stone rules that hold while the camera stands at one place.</summary>
public class BalanceStonesOnCameraDataSource
{
    public int cameraPosX;
    public int cameraPosY;
    public BalanceStonesDataSource stones = new();
}
