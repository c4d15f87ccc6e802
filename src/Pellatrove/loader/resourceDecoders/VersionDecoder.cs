using System.Text;

namespace pellatrove.loader.resourceDecoders;

/// <summary>Reads the table of resource versions.</summary>
public class VersionDecoder : ResourceDecoderBase
{
    public override void decode(object? item, string libId)
    {
        var text = item is byte[] bytes ? Encoding.UTF8.GetString(bytes) : item as string;
        ApplicationConfig.getInstance().versionsFactory.setConfiguration(readJson(text));
    }
}
