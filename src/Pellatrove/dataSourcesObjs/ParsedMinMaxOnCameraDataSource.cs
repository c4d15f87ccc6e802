namespace pellatrove.dataSourcesObjs;

/// <summary>How many stones of a rule there may be while the camera stands at one place.</summary>
public class ParsedMinMaxOnCameraDataSource
{
    public int minimum;
    public int onField;
    public int cameraPosX;
    public int cameraPosY;
}
