using pellatrove.ui;

namespace pellatrove.loader.resourceDecoders;

/// <summary>Keeps a pack of layout templates, from which screens and dialogs are built.</summary>
public class UITemplateDecoder : ResourceDecoderBase
{
    public override void decode(object? item, string libId) =>
        UITemplateManager.getInstance().registerTemplateLibAsset(getAssetWrapper(item, libId), libId);
}
