using System.IO;
using Platform;
using quorlin.textures;

namespace quorlin.text;

/// <summary>The files of the small font "mini", which comes with the program.</summary>
static class MiniBitmapFont
{
    const string PATH = "Embed/quorlinLibs/fonts/mini";

    public static QuorlinTexture texture => QuorlinTexture.fromBitmapData(
        NativeTextureWrapper.getTextureWrapper(Host.Shipped.Picture(PATH) ?? throw missing("picture")));

    public static string xml => Host.Shipped.Text(PATH) ?? throw missing("description");

    static FileNotFoundException missing(string what) => new($"The {what} of the font \"{PATH}\" is missing.");
}
