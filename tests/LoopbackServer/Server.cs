using System.IO;
using System.IO.Compression;
using System.Net;
using System.Text;
using System.Text.Json.Nodes;
using System.Threading;
using System.Threading.Tasks;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Http;
using Microsoft.Extensions.Hosting;
using Microsoft.Extensions.Logging;

namespace GameServer;

/// <summary>A small game server for tests and for developers. Only programs on this computer reach it.</summary>
/// <remarks>Its clock is an hour ahead of the game's. Whatever the game does wrong is in <see cref="Faults"/>.</remarks>
public sealed class Server : IDisposable
{
    const string WebPage = "<html><body>Please log in to this network</body></html>";

    static readonly TimeSpan Ahead = TimeSpan.FromHours(1);

    readonly WebApplication _web;
    readonly ServerData _data;
    readonly Game _game;
    readonly Lock _lock = new();
    readonly List<(string Call, Mishap Mishap)> _mishaps = [];
    TaskCompletionSource _late = new();
    readonly ReportServices _services;
    readonly Func<DateTimeOffset> _clock;
    int _working, _reporting, _silent, _waiting;

    /// <param name="port">Any that is free, if none is given.</param>
    /// <param name="clock">The time on the player's device.</param>
    public Server(ServerData data, int port = 0, Func<DateTimeOffset>? clock = null)
    {
        clock ??= static () => DateTimeOffset.UtcNow;
        (_data, _clock) = (data, clock);
        _game = new Game(data, () => Math.Floor((clock() + Ahead - DateTimeOffset.UnixEpoch).TotalMilliseconds), () => Url);
        _services = new ReportServices(_game.Faults);
        var builder = WebApplication.CreateSlimBuilder();
        builder.Logging.ClearProviders();
        builder.WebHost.ConfigureKestrel(options => options.Listen(IPAddress.Loopback, port));
        _web = builder.Build();
        _web.Run(Answer);
        _web.Start();
        Url = _web.Urls.First();
    }

    /// <summary>A request has come.</summary>
    public event Action<ServerRequest>? Asked;

    /// <summary>The game has told a service something.</summary>
    public event Action<Report>? Reported;

    /// <summary>Without a slash at its end.</summary>
    public string Url { get; } = "";

    /// <summary>Whether the server can be reached at all.</summary>
    public bool IsThere { get; set; } = true;

    /// <summary>All calls and batches, in their order.</summary>
    public List<ServerRequest> Requests { get; } = [];

    /// <summary>What the game tells the services that collect reports.</summary>
    public List<Report> Reports => _services.Received;

    public IReadOnlyList<string> Faults => _game.Faults;

    /// <summary>Changes every answer on its way.</summary>
    public Func<string, string>? Damage { get; set; }

    /// <summary>By their numbers.</summary>
    public IReadOnlyDictionary<string, Player> Players => _game.Players;

    /// <summary>Requests that get no answer for now.</summary>
    public int Held => Volatile.Read(ref _silent) + Volatile.Read(ref _waiting);

    /// <summary>Calls, batches and reports that aren't done with, those that are held back among them.</summary>
    public int Working => Volatile.Read(ref _working) + Volatile.Read(ref _reporting);

    /// <summary>Something goes wrong with the next request that holds this call, or for this file.</summary>
    /// <param name="call">None for whatever comes next.</param>
    public void Upset(string? call, Mishap mishap)
    {
        lock (_lock) _mishaps.Add((call ?? "", mishap));
    }

    /// <summary>From now on all is well.</summary>
    public void Recover()
    {
        IsThere = true;
        lock (_lock) _mishaps.Clear();
    }

    /// <inheritdoc cref="Game.Add"/>
    public void Add(string socialId, int level)
    {
        lock (_lock) _game.Add(socialId, level);
    }

    /// <summary>Answers the next call of this name with an error.</summary>
    public void Refuse(string call, int code, string message)
    {
        lock (_lock) _game.Refused[call] = (code, message);
    }

    /// <summary>Puts a word into the answer to the next call of this name.</summary>
    public void Say(string call, string word)
    {
        lock (_lock) _game.Said[call] = word;
    }

    /// <summary>Sends the answers that are late.</summary>
    public void GoOn()
    {
        Volatile.Write(ref _waiting, 0);
        Interlocked.Exchange(ref _late, new TaskCompletionSource()).SetResult();
    }

    /// <summary>Waits until this program is asked to end.</summary>
    public void WaitForEnd() => _web.Lifetime.ApplicationStopping.WaitHandle.WaitOne();

    public void Dispose()
    {
        GoOn();
        _web.StopAsync(new CancellationToken(canceled: true)).GetAwaiter().GetResult();
        ((IDisposable)_web).Dispose();
    }

    async Task Answer(HttpContext context)
    {
        var path = context.Request.Path.Value!;
        if (!IsThere) context.Abort();
        else if (path.EndsWith("/ping")) await context.Response.WriteAsync("""{"status": "ok"}""");
        else if (path.StartsWith("/static/")) await SendFile(context, path["/static/".Length..]);
        else if (ReportServices.IsReport(path)) await TakeReport(context, path);
        else await AnswerCalls(context, await Read(context.Request));
    }

    static async Task<ServerRequest> Read(HttpRequest request)
    {
        var form = request.HasFormContentType ? await request.ReadFormAsync() : FormCollection.Empty;
        return ServerRequest.Of(
            request.Path + request.QueryString.ToString(),
            form.ToDictionary(static field => field.Key, static field => field.Value.ToString()),
            form.Files.ToDictionary(static file => file.Name, static file => (file.FileName, Read(file))),
            Read(request.Headers));
    }

    static Dictionary<string, string> Read(IHeaderDictionary headers) =>
        headers.ToDictionary(static h => h.Key, static h => h.Value.ToString(), StringComparer.OrdinalIgnoreCase);

    static byte[] Read(IFormFile file)
    {
        var content = new MemoryStream();
        file.CopyTo(content);
        return content.ToArray();
    }

    /// <summary>The services know nothing of the game: these requests come beside all others.</summary>
    async Task TakeReport(HttpContext context, string path)
    {
        var body = new MemoryStream();
        await context.Request.Body.CopyToAsync(body);
        Mishap mishap;
        Report? report;
        lock (_lock)
        {
            _reporting++;
            report = _services.Take(path, Read(context.Request.Headers), body.ToArray());
            mishap = TakeMishap([path.Split('/')[^1]]);
        }
        if (report != null) Reported?.Invoke(report);
        try
        {
            if (mishap == Mishap.Silence) await BeSilent(context);
            if (mishap == Mishap.Late) await Wait(context);
            if (mishap == Mishap.Broken) context.Response.StatusCode = StatusCodes.Status500InternalServerError;
            var answer = new JsonObject { ["server_ts"] = (_clock() + Ahead).ToUnixTimeSeconds() }.ToJsonString();
            await Send(context.Response, mishap == Mishap.WebPage ? WebPage : mishap == Mishap.Empty ? "" : answer, mishap == Mishap.Packed);
        }
        finally
        {
            lock (_lock)
            {
                _reporting--;
                _services.End(path);
            }
            if (mishap == Mishap.Silence) Interlocked.Decrement(ref _silent);
        }
    }

    async Task SendFile(HttpContext context, string path)
    {
        if (TakeMishap([path]) == Mishap.Late) await Wait(context);
        if (_data.File(path) is { } file) await context.Response.Body.WriteAsync(file);
        else context.Response.StatusCode = StatusCodes.Status404NotFound;
    }

    async Task AnswerCalls(HttpContext context, ServerRequest request)
    {
        Mishap mishap;
        lock (_lock)
        {
            if (_working > 0 && request.Files.Count == 0) _game.Faults.Add("Two requests at once: " + request);
            _working++;
            Requests.Add(request);
            mishap = TakeMishap(request.CallNames);
        }
        Asked?.Invoke(request);
        try
        {
            await Answer(context, request, mishap);
        }
        finally
        {
            lock (_lock) _working--;
            if (mishap == Mishap.Silence) Interlocked.Decrement(ref _silent);
        }
    }

    async Task Answer(HttpContext context, ServerRequest request, Mishap mishap)
    {
        if (mishap == Mishap.Silence) await BeSilent(context);
        if (mishap == Mishap.Late) await Wait(context);
        if (mishap is Mishap.CutBefore or Mishap.Silence)
        {
            context.Abort();
            return;
        }
        List<JsonObject> answers = [];
        if (mishap is not (Mishap.Error or Mishap.WebPage or Mishap.Broken or Mishap.Empty or Mishap.NoResponse))
            lock (_lock) answers = _game.Answer(request);
        if (mishap == Mishap.CutAfter)
        {
            context.Abort();
            return;
        }
        if (mishap == Mishap.Broken) context.Response.StatusCode = StatusCodes.Status500InternalServerError;
        if (mishap == Mishap.OneTooFew) answers.RemoveAt(answers.Count - 1);
        var text = Write(request, answers, mishap);
        await Send(context.Response, Damage?.Invoke(text) ?? text, mishap == Mishap.Packed);
    }

    static string Write(ServerRequest request, List<JsonObject> answers, Mishap mishap) => mishap switch
    {
        Mishap.Error => """{"error":{"code":501,"message":"The server is busy"}}""",
        Mishap.WebPage => WebPage,
        Mishap.NoResponse => "{}",
        Mishap.Empty => "",
        Mishap.AsMap when request.IsBatch => new JsonObject { ["response"] = new JsonObject { ["commands"] = new JsonArray([.. answers]) } }.ToJsonString(),
        _ => Game.Write(request, answers),
    };

    static async Task Send(HttpResponse response, string text, bool isPacked)
    {
        var bytes = Encoding.UTF8.GetBytes(text);
        if (isPacked)
        {
            response.Headers.ContentEncoding = "gzip";
            var packed = new MemoryStream();
            using (var zip = new GZipStream(packed, CompressionLevel.Fastest)) zip.Write(bytes);
            bytes = packed.ToArray();
        }
        response.ContentLength = bytes.Length;
        await response.Body.WriteAsync(bytes);
    }

    /// <summary>Until the game gives up.</summary>
    async Task BeSilent(HttpContext context)
    {
        Interlocked.Increment(ref _silent);
        await Task.Delay(Timeout.Infinite, context.RequestAborted).ContinueWith(static _ => { }, TaskScheduler.Default);
    }

    async Task Wait(HttpContext context)
    {
        Interlocked.Increment(ref _waiting);
        try
        {
            await _late.Task.WaitAsync(context.RequestAborted);
        }
        catch (OperationCanceledException)
        {
            Interlocked.Decrement(ref _waiting);
        }
    }

    Mishap TakeMishap(IEnumerable<string> calls)
    {
        lock (_lock)
        {
            var place = _mishaps.FindIndex(mishap => mishap.Call == "" || calls.Contains(mishap.Call));
            if (place < 0) return Mishap.None;

            var found = _mishaps[place].Mishap;
            _mishaps.RemoveAt(place);
            return found;
        }
    }
}
