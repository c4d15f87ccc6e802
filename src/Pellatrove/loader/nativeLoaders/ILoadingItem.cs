using pellatrove.net.apiconnector;
using vantex.events;

namespace pellatrove.loader.nativeLoaders;

/// <summary>One attempt to load one request. It ends with either "complete" or "error", and tells of its "progress".</summary>
public interface ILoadingItem : IEventDispatcher
{
    /// <summary>None until it is complete.</summary>
    object? content { get; }

    /// <summary>The bytes as they came over the network.</summary>
    byte[]? rawContent { get; }

    /// <summary>It has ended; a failure counts too.</summary>
    bool isLoaded { get; }

    bool isLoading { get; }

    /// <summary>From 0 to 1.</summary>
    double percentLoaded { get; }

    /// <summary>Kept by requests to servers only.</summary>
    string? id { get; set; }

    /// <summary>Whatever is set here, there is one attempt.</summary>
    int maxTries { get; set; }

    int httpStatus { get; }
    RequestData requestData { get; }
    bool isBinary { get; }
    void load();
}
