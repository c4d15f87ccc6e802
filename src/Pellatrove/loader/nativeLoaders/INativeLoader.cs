namespace pellatrove.loader.nativeLoaders;

/// <summary>A place from which resources come: the network, the device or the program itself.</summary>
[NotBuiltYet]
public interface INativeLoader
{
    bool hasLib(string libId);
}
