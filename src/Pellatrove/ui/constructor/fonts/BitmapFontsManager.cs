using pellatrove.quorlin;
using Platform;
using quorlin.text;
using quorlin.textures;

namespace pellatrove.ui.constructor.fonts;

/// <summary>Knows the fonts of the game.</summary>
[NotBuiltYet]
public class BitmapFontsManager
{
    const string PACK = "Embed/quorlinLibs/fonts";
    const string FONT = "BubbleBodySdf";

    static BitmapFontsManager? _instance;

    public static BitmapFontsManager getInstance() => _instance ??= new BitmapFontsManager();

    /// <summary>For texts over the board.</summary>
    public virtual string scoreTextFont
    {
        get
        {
            if (TextField.getBitmapFont(FONT) == null) register();
            return TextField.getBitmapFont(FONT) == null ? BitmapFont.MINI : FONT;
        }
    }

    static void register()
    {
        if (Host.Shipped.Bytes(PACK) is not { } bytes) return;

        var pack = new ZipAssetWrapper(bytes);
        if (!Picture.TryDecode(pack.getEntryStream("fontsAtlas.png").ToArray(), out var picture)) return;

        TextField.registerBitmapFont(
            new SdfBitmapFont(QuorlinTexture.fromBitmapData(NativeTextureWrapper.getTextureWrapper(picture)), pack.getText(FONT + ".fnt")!), FONT);
        pack.dispose();
    }
}
