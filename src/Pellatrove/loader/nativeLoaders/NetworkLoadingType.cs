namespace pellatrove.loader.nativeLoaders;

/// <summary>What kind of content a file holds.</summary>
public static class NetworkLoadingType
{
    public const string TEXT = "text";
    public const string BINARY = "binary";
    public const string IMAGE = "image";
    public const string SOUND = "sound";
}
