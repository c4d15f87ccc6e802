using System.IO;
using System.IO.Compression;
using pellatrove.domain;
using pellatrove.domain.singleton;
using pellatrove.quorlin;
using pellatrove.ui.constructor.data;
using pellatrove.ui.constructor.fonts;
using Platform;
using quorlin;
using quorlin.display;

namespace pellatrove.ui;

/// <summary>An empty screen in mobile mode, layout templates from texts, and a pointer.</summary>
public abstract class ScreenTestBase : IDisposable
{
    protected const string LIBRARY = "test.zip";
    const float FRAME = 1 / 60f;

    protected readonly Sprite _root;
    protected readonly Repository _repository;

    protected ScreenTestBase()
    {
        SingletonManager.getInstance().destroyAllSingletons();
        Host.Start(HostMode.Headless);
        _root = new Sprite();
        _ = new Quorlin(_root);
        _ = new Fonts();
        _repository = Repository.getInstance();
        _repository.isMobile = true;
        _repository.resizer.resize(850, 640);
    }

    public virtual void Dispose()
    {
        Quorlin.current!.dispose();
        SingletonManager.getInstance().destroyAllSingletons();
        Host.Reset();
    }

    /// <param name="templates">Each file's name, and its text with ' for ".</param>
    protected static void write(params (string name, string json)[] templates)
    {
        var file = new MemoryStream();
        using (var zip = new ZipArchive(file, ZipArchiveMode.Create, leaveOpen: true))
        {
            foreach (var (name, json) in templates)
            {
                using var writer = new StreamWriter(zip.CreateEntry(name).Open());
                writer.Write(json.Replace('\'', '"'));
            }
        }
        UITemplateManager.getInstance().registerTemplateLibAsset(new ZipAssetWrapper(file.ToArray()), LIBRARY);
    }

    protected static TemplateData template(string name) => UITemplateManager.getInstance().getTemplateData(LIBRARY, name);

    protected T show<T>(T screen) where T : DisplayObject
    {
        _root.addChild(screen);
        return screen;
    }

    protected static void step(int frames = 1)
    {
        for (; frames > 0; frames--) Host.Step(FRAME);
    }

    protected static void point(float x, float y, bool down, int frames = 1)
    {
        Host.Point(x, y, down);
        step(frames);
    }

    /// <summary>Draws all texts in the font that is always there.</summary>
    sealed class Fonts : BitmapFontsManager
    {
        public override string defaultFont => "FallbackFont";
        public override void initFontsConfigs() => _list.Add(new BitmapFontConfig(defaultFont, "", 18));
    }
}
