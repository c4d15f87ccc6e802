using System.IO;
using ContentBuild.Lettering;

namespace ContentBuild.Packs;

/// <summary>The game's own typeface in the forms that texts, the preloader and emergencies need.</summary>
static class Fonts
{
    public static IEnumerable<Product> Products(string root)
    {
        var file = Path.Combine(root, "fonts", "letters.json");
        var face = JsonFile.Read<Typeface>(file);
        yield return Product.Zip("quorlinLibs/fonts.zip", [file], () =>
        {
            var sheet = new GlyphSheet(face, face.Characters, size: 48, spread: 8);
            return
            [
                new("fontsAtlas.png", sheet.ToPng()), new("fontsAtlas.xml", sheet.ToAtlas(face.Names)),
                .. face.Names.Select(name => new Output(name + ".fnt", sheet.ToTable(name))),
            ];
        });
        yield return Plain("Embed/quorlinLibs/fonts/mini", face.Characters.Where(static c => c < 128), 16);
        yield return Plain("preloader/preloaderFont", face.Characters.Where(static c => char.IsAsciiDigit(c) || c == '%'), 18, rim: 2);

        Product Plain(string path, IEnumerable<char> characters, int size, int rim = 0) => new(path, [file], () =>
        {
            var sheet = new GlyphSheet(face, characters, size, spread: 0, rim);
            return [new(path + ".png", sheet.ToPng()), new(path + ".xml", sheet.ToTable(Path.GetFileName(path)))];
        })
        { IsListed = false };
    }
}
