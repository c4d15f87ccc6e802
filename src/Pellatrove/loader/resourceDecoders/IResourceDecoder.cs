namespace pellatrove.loader.resourceDecoders;

/// <summary>Turns loaded content into assets.</summary>
public interface IResourceDecoder
{
    /// <param name="libId">The name under which the content is to be found.</param>
    void decode(object? item, string libId);

    void failed(string libId);
}
