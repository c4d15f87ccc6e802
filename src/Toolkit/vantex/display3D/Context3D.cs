namespace vantex.display3D;

/// <summary>What is known of the graphics driver.</summary>
public class Context3D
{
    public string? driverInfo;
}
