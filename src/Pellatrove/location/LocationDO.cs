namespace pellatrove.location;

/// <summary>The names of a location.</summary>
public class LocationDO
{
    public string? title;
    public string? name;
    public string? path;
    public int index;
}
