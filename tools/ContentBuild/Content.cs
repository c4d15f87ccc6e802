using System.IO;
using System.Text;
using ContentBuild.Art;
using ContentBuild.Layouts;
using ContentBuild.Levels;
using ContentBuild.Maps;
using ContentBuild.Packs;

namespace ContentBuild;

/// <summary>All sources, read and put in relation, but nothing painted or rendered yet.</summary>
sealed class Content
{
    /// <summary>The pack of everything that lies and moves on the board.</summary>
    public const string Board = "libs/Gfx.zip";

    readonly string _root;

    public Content(string root)
    {
        _root = root;
        var packs = JsonFile.Read<PackList>(Path.Combine(root, "packs.json"));
        Gallery = new Gallery(Path.Combine(root, "art"));
        Levels = new LevelBook(root);
        Graphics = new Graphics(root, packs, Gallery, Levels);
        Sounds = new Sounds(root, packs);
        Answers = new Answers(root, Levels);
        Layouts = new LayoutBook(root, Gallery, Graphics);
        English = Texts.English(root);
        Shop = new Shop(root, English);
        Help = new HelpPages(root, Levels, Graphics);
        Products =
        [
            // The longest first, so that the short ones fill the time around them.
            .. Sounds.Products(), .. Graphics.Products(), .. Fonts.Products(root), .. Texts.Products(root), .. Levels.Products(),
            .. Answers.Products(), .. Shop.Products(), .. Layouts.Products(), .. new FamilyTree(Path.Combine(root, "art"), Gallery).Products(),
            .. packs.Files.Select(File), .. Help.Products(), .. Settings(),
        ];
        Same = packs.Same;
    }

    public Gallery Gallery { get; }
    public Graphics Graphics { get; }
    public Sounds Sounds { get; }
    public LevelBook Levels { get; }
    public Answers Answers { get; }
    public Shop Shop { get; }
    public HelpPages Help { get; }
    public LayoutBook Layouts { get; }
    public IReadOnlyDictionary<string, string> English { get; }
    public IReadOnlyList<Product> Products { get; }
    public IReadOnlyDictionary<string, string> Same { get; }

    public IEnumerable<string> Faults() =>
        Graphics.Faults()
            .Concat(Texts.Faults(_root))
            .Concat(Levels.Faults())
            .Concat(Answers.Faults(Graphics, English))
            .Concat(Shop.Faults())
            .Concat(Layouts.Faults())
            .Concat(Help.Faults(English))
            .Concat(JsonFile.Read<Asked>(Path.Combine(_root, "asked.json")).Faults(this));

    /// <summary>A file as it is; a folder becomes an archive.</summary>
    Product File(KeyValuePair<string, string> file)
    {
        var source = Path.Combine(_root, file.Value);
        if (System.IO.File.Exists(source))
            return Product.File(file.Key, [source], () => Copy(source).Bytes);
        if (!Directory.Exists(source))
            throw new ContentException("packs.json", $"there is no {file.Value} for {file.Key}");
        var members = Directory.GetFiles(source).Order(System.StringComparer.Ordinal).ToArray();
        return Product.Zip(file.Key, members, () => members.Select(Copy));
    }

    static Output Copy(string file) => new(Path.GetFileName(file), System.IO.File.ReadAllBytes(file));

    IEnumerable<Product> Settings()
    {
        var key = Path.Combine(_root, "integrityKey.txt");
        yield return Product.Plain("integrityKey.txt", [key], () => Encoding.ASCII.GetBytes(LevelBook.ReadKey(key)));
        var version = Path.Combine(_root, "version.txt");
        if (System.IO.File.Exists(version))
            yield return Product.Plain("version.txt", [version], () => Copy(version).Bytes);
        var people = Path.Combine(_root, "testNetwork.json");
        if (System.IO.File.Exists(people))
            yield return Product.Plain("testNetwork.json", [people], () => Copy(people).Bytes);
        var clips = Directory.GetFiles(Path.Combine(_root, "clips"), "*.json", SearchOption.AllDirectories);
        yield return Product.Plain("graphicsConfigEffects.json", clips, () => Graphics.PoolsOf(Board));
        yield return Product.Plain("graphicsConfigStones.json", clips, static () => "{}"u8.ToArray());
    }
}
