using pellatrove.assets;
using pellatrove.loader;
using pellatrove.loader.resourceDecoders;
using pellatrove.ui.constructor.fonts;
using Platform;
using pollywink.ui.constructor.fonts;
using quorlin.text;
using quorlin.textures;

namespace Pollywink.Tests;

/// <summary>Decodes at once what the board shows, for tests that aren't about loading.</summary>
static class ShippedPacks
{
    const string BACKGROUND = CoreLoader.PATH_BACK_LEVEL + "0";

    public static void open()
    {
        var fonts = BitmapFontsManager.getInstance() ?? new PollywinkBitmapFontsManager();
        if (TextField.getBitmapFont(fonts.defaultFont) == null)
            new FontsDecoder().decode(Host.Shipped.Bytes("Embed/quorlinLibs/fonts"), CoreLoader.FONTS);
        if (AssetManager.getByName(CoreLoader.GFX) != null) return;

        new GraphicsFactoryDecoder().decode(Host.Shipped.Bytes("Embed/libs/Gfx"), CoreLoader.GFX);
        new GraphicsFactoryDecoder().decode(Host.Shipped.Bytes("Embed/quorlinLibs/uiAtlas"), CoreLoader.UI_ATLAS);
        new NativeTextureDecoder().decode(
            NativeTextureWrapper.getTextureWrapper(Host.Shipped.Picture("Embed/" + BACKGROUND)!), BACKGROUND);
    }
}
