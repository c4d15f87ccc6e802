namespace pellatrove.location;

/// <summary>A file to load for a location.</summary>
public record LocationPartData(string id, string path, string type);
