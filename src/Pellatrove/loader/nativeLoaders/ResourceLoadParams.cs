using pellatrove.loader.resourceDecoders;

namespace pellatrove.loader.nativeLoaders;

/// <summary>How a resource is to be loaded.</summary>
public class ResourceLoadParams
{
    public const string AUTO = "AUTO";
    public const string FORCE_NETWORK = "FORCE_NETWORK";
    public const string NETWORK_CHECK_VERSION = "NETWORK_CHECK_VERSION";
    public const string FORCE_LOCAL = "FORCE_LOCAL";
    public const string FORCE_EMBED = "FORCE_EMBED";

    /// <summary>One of <see cref="NetworkLoadingType"/>; with none, the name of the file tells it.</summary>
    public string? type;

    /// <summary>The name under which the decoders register what they make.</summary>
    public string? libId;

    /// <summary>Where the resource may come from; one of the constants above.</summary>
    public string flag = AUTO;

    /// <summary>The address is complete and used as it is.</summary>
    public bool skipUrlConstruct;

    public bool useContext;

    /// <summary>A failure only drops the request: no other source is tried, and the player isn't asked.</summary>
    public bool ignoreErrors;

    /// <summary>A download isn't kept on the device.</summary>
    public bool dontSaveToLocal;

    /// <summary>The loader forgets the resource as soon as it has been decoded.</summary>
    public bool autoRemoveItemFromLoader;

    public int retries = 5;

    /// <summary>Each is there once.</summary>
    public List<IResourceDecoder>? decoders;

    public virtual void addDecoder(IResourceDecoder decoder)
    {
        decoders ??= [];
        if (!decoders.Contains(decoder)) decoders.Add(decoder);
    }
}
