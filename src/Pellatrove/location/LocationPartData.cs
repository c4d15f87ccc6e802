namespace pellatrove.location;

/// <summary>A file to load for a location.</summary>
public class LocationPartData(string id, string path, string type)
{
    public string id = id;
    public string path = path;
    public string type = type;
}
