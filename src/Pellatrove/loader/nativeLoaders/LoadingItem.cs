using System.Collections;
using System.IO;
using System.Text;
using System.Threading.Tasks;
using pellatrove.misc;
using pellatrove.net.apiconnector;
using pellatrove.quorlin;
using pellatrove.sound;
using Platform;
using quorlin.textures;
using quorlin.utils;
using vantex.events;

namespace pellatrove.loader.nativeLoaders;

/// <summary>What the items of all loading sources have in common.</summary>
public abstract class LoadingItem(RequestData request) : EventDispatcher, ILoadingItem
{
    /// <summary>Seconds between two looks at something that is on its way.</summary>
    protected const float LOOK = 0.01f;

    static readonly Event PROGRESS_EVENT = new(NativeLoaderBase.PROGRESS);

    protected object? _content;
    protected Picture? _alpha;
    protected bool _loading;
    protected bool _loaded;
    bool _isAbandoned;

    /// <summary>Each reading of a picture is a use of it, which the reader must give back.</summary>
    public virtual object? content => _content switch
    {
        Picture picture => NativeTextureWrapper.getTextureWrapper(picture, _alpha),
        DecodedPack pack => pack.open(),
        _ => _content,
    };

    public virtual byte[]? rawContent => null;
    public bool isLoaded => _loaded;
    public bool isLoading => _loading;
    public virtual double percentLoaded => _loaded ? 1 : 0;
    public string? id { get; set; } = "";
    public int maxTries { get => 1; set { } }
    public int httpStatus => _content != null ? 200 : 0;
    public RequestData requestData { get; } = request;
    public bool isBinary => false;

    /// <summary>Those who took the content have thrown it away since, so that it can't be given to others.</summary>
    public bool isSpent => _content is Picture { Removed: true } or SoundExt { isDisposed: true };

    /// <summary>Names the source in the log.</summary>
    protected abstract string mark { get; }

    protected virtual string address => requestData.localUrl ?? requestData.url;

    public virtual void load()
    {
        if (_loading)
        {
            log($" You are trying to load {address} several times", LogKind.Warning);
            return;
        }
        (_loading, _loaded) = (true, false);
        RoutineScheduler.instance!.StartRoutine(run());
    }

    /// <summary>Nobody waits for it any more: what it still brings is thrown away.</summary>
    public void abandon() => _isAbandoned = true;

    /// <summary>Loads a step at a time, and calls <see cref="end"/>.</summary>
    protected abstract IEnumerator run();

    /// <summary>The frame in which a pack was last given out: each has some work left for its reader.</summary>
    static int _lastPackFrame;

    /// <summary>Has a pack decoded while the frames go on, and waits until no other pack is given out. Other content is left as it is.</summary>
    protected IEnumerable<float> decodePack()
    {
        if (_content is not byte[] bytes || !DecodedPack.isPack(bytes)) yield break;

        var pack = Task.Run(() => new DecodedPack(bytes, isDownloaded: true));
        foreach (var pause in awaitPack(pack))
            yield return pause;
        if (_content == bytes) _content = pack.Result;
    }

    protected static IEnumerable<float> awaitPack(Task<DecodedPack> pack)
    {
        while (!pack.IsCompleted || _lastPackFrame == Clock.Frame)
            yield return LOOK;
        _lastPackFrame = Clock.Frame;
    }

    protected void end() => (_loading, _loaded) = (false, true);

    protected void succeed()
    {
        end();
        if (!_isAbandoned)
        {
            DispatchCompleteEvent();
            return;
        }
        (_content as Picture)?.Remove();
        _alpha?.Remove();
    }

    protected void fail(string reason)
    {
        end();
        if (!_isAbandoned) DispatchErrorEvent(reason);
    }

    protected void advance() => dispatchEvent(PROGRESS_EVENT);

    protected void log(string text, LogKind kind = LogKind.Info) => Host.Log.Write(kind, $"[{mark}] :{Secrets.mask(text)}");

    /// <param name="type">One of <see cref="NetworkLoadingType"/>.</param>
    /// <exception cref="InvalidDataException">The file is something else, such as the page that says it's not there.</exception>
    protected object read(byte[] file, string type) => type switch
    {
        NetworkLoadingType.IMAGE => readPicture(file),
        NetworkLoadingType.SOUND => new SoundExt(Clip.Read(file) ?? throw new InvalidDataException($"{address} is no sound")),
        NetworkLoadingType.TEXT => readText(file),
        _ => file,
    };

    protected static string readText(byte[] file) => new StreamReader(new MemoryStream(file), Encoding.UTF8).ReadToEnd();

    Picture readPicture(byte[] file)
    {
        if (Picture.TryDecode(file, out var picture, address)) return picture;
        picture.Remove();
        throw new InvalidDataException($"{address} is no picture");
    }
}
