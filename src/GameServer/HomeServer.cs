using System.Collections.Concurrent;
using System.Text;
using System.Threading;
using System.Threading.Tasks;
using Platform;

namespace GameServer;

/// <summary>The game server within the program: it answers at the game's own address, and passes on all else.</summary>
/// <remarks>
/// It keeps nothing itself: at each start it learns from the game who plays, and the game saves what it gives him. Should it fail,
/// it is silent from then on, and the game goes on without a server.
/// </remarks>
/// <param name="outside">For all other addresses.</param>
/// <param name="address">Without a slash at its end. No other program can reach it.</param>
/// <param name="data">Called on another thread.</param>
/// <param name="save">Says who has played here so far, as an answer to "user.get" would; null for nobody.</param>
public sealed class HomeServer(IWeb outside, string address, Func<ServerData> data, Func<string?> save) : IWeb
{
    static readonly Task<byte[]> _alive = Task.FromResult("""{"status": "ok"}"""u8.ToArray());

    readonly Lock _lock = new();

    /// <summary>It is made while the player sees the logo.</summary>
    readonly Task<Game> _game = Task.Run(() => new Game(data(), Now, () => address));

    /// <summary>What the game does that can't be right, for the log of the main thread.</summary>
    readonly ConcurrentQueue<string> _news = [];

    volatile Exception? _fault;

    public IWebCall Get(string url) => IsOurs(url) ? Answer(url, []) : outside.Get(url);

    public IWebCall Post(string url, byte[] body, IDictionary<string, string>? headers = null) =>
        IsOurs(url) ? Answer(url, body) : outside.Post(url, body, headers);

    public IWebCall PostForm(string url, WebForm form) => IsOurs(url) ? Answer(url, form.ToUrlEncoded()) : outside.PostForm(url, form);

    bool IsOurs(string url) => url.StartsWith(address + "/", StringComparison.Ordinal);

    HomeCall Answer(string url, byte[] body)
    {
        while (_news.TryDequeue(out var news)) Host.Log.Write(LogKind.Warning, news);
        if (_fault != null) return new HomeCall(Task.FromException<byte[]>(_fault));
        if (url.Split('?')[0].EndsWith("/ping", StringComparison.Ordinal)) return new HomeCall(_alive);
        // The address names the calls. Only this thread may look at the save. If that can't be read, the game can't go on.
        var isLogin = url.Contains(Game.Login, StringComparison.Ordinal);
        var player = isLogin ? save() : null;
        return new HomeCall(Task.Run(() => Answer(url[address.Length..], body, isLogin, player)));
    }

    async Task<byte[]> Answer(string path, byte[] body, bool isLogin, string? player)
    {
        try
        {
            var game = await _game;
            lock (_lock)
            {
                if (isLogin) game.MoveIn(player);
                var answer = game.FileAt(path) ?? Encoding.UTF8.GetBytes(game.Answer(path, Encoding.UTF8.GetString(body)));
                game.Faults.ForEach(_news.Enqueue);
                game.Faults.Clear();
                return answer;
            }
        }
        catch (Exception e)
        {
            _fault = e;
            throw;
        }
    }

    static double Now() => Math.Floor((Host.Time.GetUtcNow() - DateTimeOffset.UnixEpoch).TotalMilliseconds);

    sealed class HomeCall(Task<byte[]> answer) : IWebCall
    {
        public bool Done => answer.IsCompleted;
        public float Progress => Done ? 1 : 0;
        public string? Error => answer.IsFaulted ? $"The game's own server has failed: {answer.Exception.InnerException}" : null;
        public byte[] Bytes => answer.IsCompletedSuccessfully ? answer.Result : [];
        public string Text => Encoding.UTF8.GetString(Bytes);
        public IReadOnlyDictionary<string, string> Headers { get; } = new Dictionary<string, string>();

        public void Dispose() { }
    }
}
