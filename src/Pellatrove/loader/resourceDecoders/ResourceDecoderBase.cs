using pellatrove.misc;
using pellatrove.quorlin;
using vantex.errors;

namespace pellatrove.loader.resourceDecoders;

/// <summary>What decoders have in common.</summary>
public class ResourceDecoderBase : IResourceDecoder
{
    public virtual void decode(object? item, string libId) => throw new Error("Override me");

    public virtual void failed(string libId) { }

    /// <summary>The files of a loaded pack; content of another kind has none.</summary>
    public virtual IAssetWrapper getAssetWrapper(object? item, string libId) => item switch
    {
        IAssetWrapper wrapper => wrapper,
        byte[] bytes => new ZipAssetWrapper(bytes),
        _ => new NativeAssetWrapper(item),
    };

    /// <summary>None when the text describes something else than a map.</summary>
    /// <exception cref="FormatException">It is no JSON, but perhaps the page that a network shows before one has logged in.</exception>
    protected static ValueMap? readJson(string? text) =>
        (MiniJSONCodec.jsonDecode(text) ?? throw new FormatException("This is no JSON")) as ValueMap;
}
