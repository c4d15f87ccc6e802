/*
 * Sets up enough of the game to show one of its templates with samples in place of live content.
 * The constructor starts the host, loads fonts, atlas and clips, and registers the template packs;
 * Show then builds a template and has Fill put samples into its elements. Fill and Make call each
 * other, because a sample can name a template that has samples itself. Host, singletons and assets
 * are shared by the whole process, so only one layout can live at a time, and it must be disposed
 * of before the next.
 */
using pellatrove.assets;
using pellatrove.domain;
using pellatrove.domain.singleton;
using pellatrove.misc;
using pellatrove.quorlin;
using pellatrove.ui;
using pellatrove.ui.constructor;
using pellatrove.ui.constructor.data;
using Platform;
using pollywink.ui.constructor.fonts;
using quorlin;
using quorlin.display;
using quorlin.text;

namespace LayoutShow;

/// <summary>A layout as the game shows it, with samples in it.</summary>
public sealed class ShownLayout : IDisposable
{
    /// <summary>
    /// Serves as the catalogue key for Open and as the name under which the atlas is added and
    /// later looked up, so all these uses must agree.
    /// </summary>
    const string Atlas = "quorlinLibs/uiAtlas.zip";

    /// <summary>As the game shows pictures in layouts.</summary>
    const float IconScale = 0.75f;

    /// <summary>Whose animations stand for what code shows in layouts.</summary>
    static readonly string[] _clips = ["quorlinLibs/common.zip", "quorlinLibs/supper.zip"];

    /// <summary>The packs of the templates.</summary>
    static readonly Dictionary<string, string> _packs = [];

    /// <summary>
    /// The ending that Make tries on a name that has no template of its own.
    /// </summary>
    static string Shape => Repository.getInstance().isPortrait ? "_portrait" : "_landscape";

    readonly Sprite _root;

    /// <summary>Where everything lies that came with the program.</summary>
    readonly ValueMap _catalogue;

    /// <param name="files">Those of another game than this one.</param>
    public ShownLayout(HostMode mode, int width, int height, IShippedFiles? files = null)
    {
        // Clears what an earlier user of the game's classes left behind, before anything new is
        // made.
        SingletonManager.getInstance().destroyAllSingletons();
        Host.Start(mode, width, height);
        // Has to be set before the catalogue is read, since that and every Open go through
        // Host.Shipped.
        Host.Shipped = files ?? Host.Shipped;
        _catalogue = JsonExtension.jsonToDictionary(Host.Shipped.Text("Embed/embed_resources"))!;
        _root = new Sprite();
        _root.addChild(new Quad(width, height, 0x5A5AA8));
        _ = new Quorlin(_root);
        new PollywinkBitmapFontsManager().initAllFontsFromAsset(Open("quorlinLibs/fonts.zip"));
        AssetManager.addAssetsFromAsset(Atlas, Open(Atlas));
        // Another game's files may lack one of these packs, and Open would fail on a name that the
        // catalogue doesn't have.
        foreach (var name in _clips.Where(_catalogue.ContainsKey))
            AssetManager.addAssetsFromAsset(name, Open(name));
        foreach (var name in _catalogue.Keys.Where(static name => name.StartsWith("quorlinLibs/")))
        {
            var pack = Open(name);
            // A pack counts as a template library only if it holds nothing but JSON files.
            if (!pack.getFileList().TrueForAll(static file => file.EndsWith(".json")))
                continue;
            UITemplateManager.getInstance().registerTemplateLibAsset(pack, name);
            // Maps a template's name to its pack. The table is static, so Templates is empty until
            // a first layout has been made. If two packs hold the same file name, the later one
            // wins.
            foreach (var file in pack.getFileList())
                _packs[file[..^".json".Length]] = name;
        }
        Repository.getInstance().isMobile = true;
        Repository.getInstance().resizer.resize(width, height);
    }

    /// <summary>All templates of the game.</summary>
    public static IEnumerable<string> Templates => _packs.Keys;

    /// <param name="template">Its file's name without extension.</param>
    public UIConstructor Show(string template, Samples samples)
    {
        // Needs the full name with its _portrait or _landscape ending, as only Make adds one. An
        // unknown name throws a KeyNotFoundException.
        var screen = new Screen(UITemplateManager.getInstance().getTemplateData(_packs[template], template + ".json"));
        _root.addChild(screen);
        // If all layers hang on the top left corner, the screen's origin is moved to the middle of
        // the surface.
        if (screen.currentTemplate!.layers.TrueForAll(static layer => layer is { hAlign: "left", vAlign: "top" }))
            (screen.x, screen.y) = (Surface.Width / 2, Surface.Height / 2);
        foreach (var (path, sample) in Samples.Of(template))
            Fill(screen, path, sample, samples);
        return screen;
    }

    /// <summary>
    /// Undoes the process-wide state that the constructor set up, and leaves the table of packs
    /// filled.
    /// </summary>
    public void Dispose()
    {
        Quorlin.current?.dispose();
        SingletonManager.getInstance().destroyAllSingletons();
        AssetManager.reset();
        Host.Reset();
    }

    ZipAssetWrapper Open(string pack) =>
        new(Host.Shipped.Bytes((string)((ValueMap)_catalogue[pack]!)["resource_path"]!)!);

    static void Fill(UIConstructor screen, string path, string sample, Samples samples)
    {
        // The order of the cases counts: an empty sample hides an element of any type. A path that
        // leads to no element matches nothing and is passed over.
        switch (screen.getElement(path))
        {
            case { } hidden when sample == "":
                hidden.visible = false;
                break;
            case TextField field:
                field.text = samples.Text(sample);
                break;
            case DisplayObjectContainer container:
                // A container's sample is a list of names with single spaces between them, each of
                // which Make turns into an object.
                var items = sample.Split(' ').Select(name => Make(name, samples)).ToList();
                var x = 0f;
                foreach (var item in items)
                {
                    item.x = x;
                    // Sets the items side by side with gaps of 10: widths of 40 and 30 give x of 0
                    // and 50.
                    x += item.width + 10;
                    container.addChild(item);
                }
                // A single item stays at the container's origin; a row is centred as a whole.
                if (items.Count > 1)
                    container.alignPivot("center", "center");
                break;
        }
    }

    /// <summary>
    /// Looks for a clip first, then a picture in the atlas, then a template, and takes the first
    /// that it finds. A name that is none of them throws at the look-up in _packs.
    /// </summary>
    static DisplayObject Make(string name, Samples samples)
    {
        // Happens before all three searches, so clips and pictures are then sought under the
        // longer name too.
        if (!_packs.ContainsKey(name) && _packs.ContainsKey(name + Shape))
            name += Shape;
        // Evaluated lazily, so the second pack is asked only if the first has no such clip; a pack
        // that wasn't loaded is skipped.
        if (_clips.Select(pack => AssetManager.getByName(pack)?.createRigwellAnimationClip(name)).FirstOrDefault(static c => c != null) is { } clip)
        {
            clip.gotoAndPlay(null);
            return clip;
        }
        if (AtlasManager.getInstance().getAtlases(Atlas).getTexture(name, true) is { } texture)
        {
            var image = new Image(texture);
            image.alignPivot("center", "center");
            image.scaleX = image.scaleY = IconScale;
            return image;
        }
        var item = new UIConstructor();
        item.setAtlases(AtlasManager.getInstance().getAtlases(Atlas));
        item.buildOrUpdateUI(UITemplateManager.getInstance().getTemplateData(_packs[name], name + ".json"));
        // A template must not have itself among its samples, directly or through others, or this
        // would never end.
        foreach (var (path, sample) in Samples.Of(name))
            Fill(item, path, sample, samples);
        return item;
    }

    /// <summary>Fits any template into the window.</summary>
    sealed class Screen : UIOrientation
    {
        readonly TemplateData _template;

        public Screen(TemplateData template)
        {
            // Has to be set before onResize, since the override below hands it out and Show reads
            // currentTemplate as soon as the screen is made.
            _template = template;
            setAtlases(AtlasManager.getInstance().getAtlases(Atlas));
            _autoScale = true;
            onResize(null);
        }

        public override TemplateData getTemplateSocialLandscape() => _template;
    }
}
