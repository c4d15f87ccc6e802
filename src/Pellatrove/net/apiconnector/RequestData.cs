using pellatrove.loader.nativeLoaders;

namespace pellatrove.net.apiconnector;

/// <summary>One request to a loading source: of a resource, or to a server.</summary>
public class RequestData(string url)
{
    public int id;

    /// <summary>The full address.</summary>
    public string url = url;

    /// <summary>The resource's path, by which copies on the device and in the program are found.</summary>
    public string? localUrl;

    /// <summary>None for requests that fetch no resource.</summary>
    public ResourceLoadParams? libData;

    public string? dataType;
    public string? method;

    /// <summary>What is sent: a <see cref="misc.ValueMap"/> as a form, a text as it is.</summary>
    public object? data;

    /// <summary>Names and values.</summary>
    public List<string[]>? requestHeaders = [];

    public virtual void addHeader(string key, string value) => (requestHeaders ??= []).Add([key, value]);
}
