namespace pellatrove.loader.nativeLoaders;

/// <summary>How a resource is to be loaded.</summary>
[NotBuiltYet]
public class ResourceLoadParams
{
    public string? type;
    public string? libId;
    public bool ignoreErrors;

    /// <summary>The loader forgets the resource as soon as it has been decoded.</summary>
    public bool autoRemoveItemFromLoader;
}
