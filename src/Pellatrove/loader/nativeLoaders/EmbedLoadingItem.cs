using System.Collections;
using System.Threading.Tasks;
using pellatrove.misc;
using pellatrove.net.apiconnector;
using pellatrove.quorlin;
using pellatrove.sound;
using Platform;

namespace pellatrove.loader.nativeLoaders;

/// <summary>Loads one resource that came with the program.</summary>
public class EmbedLoadingItem(RequestData request) : LoadingItem(request)
{
    /// <summary>Seconds over which the progress of a whole pack is shown.</summary>
    const float PACK_SECONDS = 0.25f;

    /// <summary>Packs that nobody has asked for yet, and since when their progress passes.</summary>
    static readonly Dictionary<string, (Task<DecodedPack>? pack, double since)> _expected = [];

    /// <summary>The frame in which the last resource gave its pictures to the graphics card.</summary>
    static int _lastTurn;

    protected float _progress;

    ValueMap? _library;

    /// <summary>The files of a library are given anew to each reader, who may close them.</summary>
    public override object? content => _library != null ? new EmbedAssetWrapper(_library) : base.content;

    public override double percentLoaded => _progress;
    protected override string mark => "EMBED";

    /// <summary>Decodes packs beside the frames, each for the next who asks for it.</summary>
    public static void expect(params ReadOnlySpan<string> packs)
    {
        foreach (var pack in packs)
        {
            var path = EmbedResourceManager.getResourcePath(pack);
            var decoded = EmbedResourceManager.isFile(pack) ? Task.Run(() => new DecodedPack(Host.Shipped.Bytes(path) ?? [])) : null;
            _expected[pack] = (decoded, Clock.SinceStart);
        }
    }

    protected override IEnumerator run()
    {
        log(address);
        yield return LOOK;
        var (passed, seconds) = (0f, PACK_SECONDS);
        if (_expected.Remove(address, out var expected)) passed = (float)(Clock.SinceStart - expected.since);
        var pack = expected.pack;
        if (!EmbedResourceManager.isFile(address))
        {
            _library = EmbedResourceManager.getLibData(address);
        }
        else if (pack == null)
        {
            var file = Host.Shipped.Begin(EmbedResourceManager.getResourcePath(address));
            while (!file.Done || !takeTurn())
                yield return LOOK;
            seconds = processContent(file.Asset);
            // It goes on beside the frames in which progress is shown.
            if (_content is byte[] bytes && DecodedPack.isPack(bytes)) pack = Task.Run(() => new DecodedPack(bytes));
        }

        // One step a frame, but as many in a long one as usual frames take that time.
        for (var i = LOOK; i <= seconds; i += LOOK * MathF.Max(1, Clock.Step * 60))
        {
            _progress = i / seconds;
            if (i <= passed) continue;

            advance();
            yield return LOOK;
        }

        if (pack != null)
        {
            foreach (var pause in awaitPack(pack))
                yield return pause;
            _content = pack.Result;
        }
        while (_content is byte[] && !takeTurn())
            yield return LOOK;

        if (_content == null && _library == null) fail($"Cant load {address}. Game resources are damaged or missed");
        else succeed();
    }

    /// <summary>One resource a frame: several large pictures at once would hold up the game.</summary>
    static bool takeTurn()
    {
        if (_lastTurn == Clock.Frame) return false;
        _lastTurn = Clock.Frame;
        return true;
    }

    /// <returns>For how many seconds progress is shown.</returns>
    protected virtual float processContent(object? asset)
    {
        _content = asset switch
        {
            byte[] file when isPack => file,
            byte[] file when isPicture => Picture.TryDecode(file, out var picture, address) ? picture : null,
            byte[] file => readText(file),
            IClip clip => new SoundExt(clip),
            _ => asset,
        };
        if (asset is Picture) _alpha = Host.Shipped.Picture(EmbedResourceManager.getResourcePath(address) + "_a");
        return _content is byte[]? PACK_SECONDS : 0;
    }

    bool isPack => requestData.url.Contains(".zip") || requestData.url.Contains(".swf");

    bool isPicture => requestData.url.Contains(".jpg") || requestData.url.Contains(".png");
}
