namespace pellatrove.location;

/// <summary>The files that a group of locations needs on the map.</summary>
public class LocationConfiguration
{
    /// <summary>The archive of its graphics.</summary>
    public string quorlinPath = "";

    public List<string> locationResources = [];
}
