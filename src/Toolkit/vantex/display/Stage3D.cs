using vantex.display3D;

namespace vantex.display;

/// <summary>Where services look for the graphics driver.</summary>
public class Stage3D
{
    public Context3D? context3D;
}
