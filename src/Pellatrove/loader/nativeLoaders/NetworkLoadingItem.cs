/*
 * Sends one web request, whose form depends on the type of the request's data, and turns the
 * answer into content. The inherited load starts run, which polls the call until it is done,
 * disposed of or too long without progress; faultOf and take then check and decode the answer. The
 * outcome goes out through succeed or fail, except after dispose, which shares the _disposed flag
 * with run and makes it end without an event.
 */
using System.Collections;
using System.IO;
using System.IO.Compression;
using System.Text;
using pellatrove.misc;
using pellatrove.net.apiconnector;
using Platform;

namespace pellatrove.loader.nativeLoaders;

/// <summary>One request over the network: for a resource, or to a server.</summary>
public class NetworkLoadingItem(RequestData request) : LoadingItem(request)
{
    /// <summary>Seconds without any progress after which a request is given up.</summary>
    public const float REQUEST_TIMEOUT = 20;

    const string EMPTY = "Content is empty";

    /// <summary>Every request tells the server which version of it this program knows.</summary>
    public static string SERVER_VERSION = "unknown";

    protected byte[]? _rawContent;
    /// <summary>
    /// Set by the first reading of content; from then on the picture is the reader's to give back,
    /// and dispose leaves it alone.
    /// </summary>
    protected bool _getContentCalled;
    protected bool _disposed;
    protected float _percentsLoaded;

    IWebCall? _call;

    public override object? content
    {
        get
        {
            _getContentCalled = true;
            return base.content;
        }
    }

    public override byte[]? rawContent => _rawContent;
    public override double percentLoaded => _percentsLoaded;
    protected override string mark => "NETWORK";
    protected override string address => requestData.url;

    /// <summary>The kind of content that a request brings: the one it names, else what the file's name says.</summary>
    public static string guessType(RequestData request)
    {
        if (request.libData?.type is { } given) return given;

        // Without the query, "a/b.PNG?v=2" gives "png" and so an image. With no dot, LastIndexOf
        // returns -1 and the whole path is compared.
        var path = request.url.Split('?')[0];
        return path[(path.LastIndexOf('.') + 1)..].ToLowerInvariant() switch
        {
            "jpg" or "png" => NetworkLoadingType.IMAGE,
            "ogg" or "mp3" => NetworkLoadingType.SOUND,
            "zip" or "swf" => NetworkLoadingType.BINARY,
            _ => NetworkLoadingType.TEXT,
        };
    }

    public static bool IsGZipHeader(byte[]? bytes) => bytes is [0x1F, 0x8B, ..];

    public override void load()
    {
        if (!_loading) log(address);
        base.load();
    }

    /// <summary>Ends the request and drops what it brought. Nobody is told.</summary>
    public virtual void dispose()
    {
        _disposed = true;
        _call?.Dispose();
        if (!_getContentCalled && _content is Picture picture) picture.Remove();
        (_content, _rawContent) = (null, null);
    }

    protected override IEnumerator run()
    {
        // An item disposed of before its first step sends nothing, but must still end, or it would
        // count as loading for ever.
        if (_disposed)
        {
            end();
            yield break;
        }
        _call = send();
        var deadline = Clock.SinceScene + REQUEST_TIMEOUT;
        while (!_call.Done && !_disposed)
        {
            if (_call.Progress != _percentsLoaded)
            {
                // Each change in progress moves the deadline: one at second 15 allows waiting
                // until second 35, so a slow but steady download isn't cut off.
                deadline = Clock.SinceScene + REQUEST_TIMEOUT;
                _percentsLoaded = _call.Progress;
                advance();
            }
            // Leaving the loop with Done still false is what faultOf takes for a timeout.
            if (Clock.SinceScene > deadline) break;
            yield return LOOK;
        }
        // Set after a failure too, so that an ended item doesn't hold down the loader's mean
        // progress.
        _percentsLoaded = 1;
        var fault = _disposed ? null : faultOf(_call);
        // If dispose runs during these pauses, it sets the content to null; decodePack then drops
        // its pack, and the branches below end without an event.
        foreach (var pause in decodePack())
            yield return pause;
        _call.Dispose();
        if (fault != null)
            refuse(fault);
        else if (_disposed)
            end();
        else
            succeed();
    }

    /// <summary>Takes the answer, unless something is wrong with it.</summary>
    string? faultOf(IWebCall call) => !call.Done ? $"[NETWORK] : Timeout error for {Secrets.mask(address)}"
        : !string.IsNullOrEmpty(call.Error) ? call.Error
        : take(call);

    void refuse(string reason)
    {
        Host.Log.Write(LogKind.Info, Secrets.mask(reason));
        fail(reason);
    }

    /// <returns>What is wrong with the answer, if anything.</returns>
    string? take(IWebCall call)
    {
        if (call.Bytes.Length == 0) return EMPTY;
        try
        {
            var type = guessType(requestData);
            _content = type == NetworkLoadingType.TEXT ? textOf(call) : read(call.Bytes, type);
        }
        catch (InvalidDataException e)
        {
            return e.Message;
        }
        _rawContent = call.Bytes;
        return _content is "" ? EMPTY : null;
    }

    static string textOf(IWebCall call)
    {
        // The header alone isn't enough, since a body that has already been unpacked may still
        // carry it, and GZipStream would throw on plain text.
        var isPacked = call.Headers.TryGetValue("Content-Encoding", out var encoding) && encoding == "gzip" && IsGZipHeader(call.Bytes);
        if (!isPacked) return call.Text;

        using var unpacked = new GZipStream(new MemoryStream(call.Bytes), CompressionMode.Decompress);
        return new StreamReader(unpacked, Encoding.UTF8).ReadToEnd();
    }

    /// <summary>
    /// Data that is neither a map nor a string, null included, leads to a plain GET.
    /// </summary>
    IWebCall send() => requestData.data switch
    {
        ValueMap fields => sendForm(fields),
        string json => Host.Web.Post(address, Encoding.UTF8.GetBytes(json), headers()),
        _ => Host.Web.Get(address),
    };

    IWebCall sendForm(ValueMap fields)
    {
        var form = new WebForm();
        var hasFiles = false;
        foreach (var (name, value) in fields)
        {
            if (value is byte[] file)
            {
                form.Add(name, name + ".zip", file);
                hasFiles = true;
            }
            else
            {
                form.Add(name, value switch { null => "", true => "True", false => "False", _ => TextForm.of(value) });
            }
        }
        // A single byte array among the fields is enough to send the whole form through PostForm.
        return hasFiles ? Host.Web.PostForm(address, form) : Host.Web.Post(address, form.ToUrlEncoded(), headers());
    }

    Dictionary<string, string> headers()
    {
        var headers = new Dictionary<string, string>(StringComparer.OrdinalIgnoreCase)
        {
            ["Accept-Encoding"] = "gzip",
            ["X-M3ServerVersion"] = SERVER_VERSION,
        };
        // These come last and names ignore case, so a request's own "accept-encoding" replaces the
        // default above. Each pair needs a name and a value.
        foreach (var pair in requestData.requestHeaders ?? [])
            headers[pair[0]] = pair[1];
        return headers;
    }
}
