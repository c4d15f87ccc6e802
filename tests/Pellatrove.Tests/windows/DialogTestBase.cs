using System.IO;
using System.IO.Compression;
using injection;
using pellatrove.assets;
using pellatrove.loader;
using pellatrove.quorlin;
using pellatrove.sound;
using pellatrove.ui;
using pellatrove.windows.@base;
using pellatrove.windows.dialogManager;
using vantex.events;

namespace pellatrove.windows;

/// <summary>An application without any screen, whose dialogs A, B and C show one sheet.</summary>
public abstract class DialogTestBase : ScreenTestBase
{
    const string PIXEL = "iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNkYPhfDwAChwGA60e6kgAAAABJRU5ErkJggg==";

    protected readonly TestDialogs _dialogs;
    protected readonly List<string> _log = [];
    protected readonly IInjector _injector = new Context().injector;

    protected DialogTestBase()
    {
        _root.addChild(ApplicationLayers.getInstance());
        write(("sheet", """
            {'canvas': {'width': 850, 'height': 640}, 'layers': []}
            """));
        AssetManager.addAssetsFromAsset(CoreLoader.DIALOG_ATLAS, atlas());
        var bus = new EventDispatcher();
        foreach (var type in new[] { DialogEvent.CREATE_DIALOG, DialogEvent.OPEN_DIALOG, DialogEvent.CLOSE_DIALOG })
            bus.addEventListener(type, e => _log.Add($"{e.type[..^"Dialog".Length]} {((DialogEvent)e).queueNode.windowName}"));
        _injector.MapValue<IEventDispatcher>(bus);
        _injector.MapOne<SoundManager>();
        _injector.MapValue(_injector);
        _injector.injectInto(_dialogs = new TestDialogs());
        _repository.dialogManager = _dialogs;
        _repository.setStage(_root.stage!);
        foreach (var name in new[] { "A", "B", "C" }) _dialogs.add(name, typeof(Sheet));
    }

    public override void Dispose()
    {
        AssetManager.reset();
        base.Dispose();
    }

    static ZipAssetWrapper atlas()
    {
        var file = new MemoryStream();
        using (var zip = new ZipArchive(file, ZipArchiveMode.Create, leaveOpen: true))
        {
            using (var picture = zip.CreateEntry("atlas.png").Open()) picture.Write(Convert.FromBase64String(PIXEL));
            using var regions = new StreamWriter(zip.CreateEntry("atlas.xml").Open());
            regions.Write("<TextureAtlas/>");
        }
        return new ZipAssetWrapper(file.ToArray());
    }

    /// <summary>Closes on the back key.</summary>
    protected class Sheet : DialogWindowQuorlin
    {
        public Sheet()
        {
            _templateUnversal = template("sheet");
            onResize(null);
        }

        public override bool onEscapeButtonClicked()
        {
            close();
            return true;
        }
    }
}
