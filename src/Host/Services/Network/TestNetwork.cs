using System.IO;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Platform;

/// <summary>Stands for the social network that a desktop doesn't have. It says so, and tells nobody anything.</summary>
/// <remarks>
/// Its people stand in a shipped file. An account there has its own data ("me"), friends who play ("friends") and others ("invitable_friends").
/// It may have "more" friends, made from the names of the others; answer after some "seconds"; and be logged in for a few "hours" only.
/// </remarks>
public sealed class TestNetwork : ISocialNetwork
{
    /// <summary>The shipped file with its accounts.</summary>
    public const string People = "testNetwork";

    const string Title = "Test network: nothing is sent";
    const string Cancelled = """{"cancelled":true}""", Wrong = """{"error":{}}""", Refused = "The network doesn't answer";
    const int HoursOfLogin = 60 * 24, FirstOfMore = 4001;

    readonly List<JsonObject> _accounts =
        [.. JsonNode.Parse(Host.Shipped.Text(People) ?? "[]")!.AsArray().Select(static account => account!.AsObject())];

    /// <summary>What the player has touched somewhere else to come here.</summary>
    public string Link { get; init; } = "";

    /// <summary>What the player has sent to friends.</summary>
    public List<(string To, string Data)> Requests { get; } = [];

    /// <summary>What he has shown to them.</summary>
    public List<SharedPost> Posts { get; } = [];

    /// <summary>What the game has published in his name.</summary>
    public List<(string Path, IReadOnlyDictionary<string, string> Form)> Stories { get; } = [];

    public bool IsThere => true;

    public bool Started { get; private set; }

    public NetworkToken? Token { get; private set; }

    /// <summary>Who is logged in, also after a restart. It holds no token.</summary>
    static string SessionFile => Path.Combine(Host.Folders.Saves, "test-network.json");

    JsonObject? Account => Token == null ? null : _accounts.Find(account => IdOf(account) == Token.UserId);

    public void Start(Action ready) => StandIn.Later(() =>
    {
        Token = ReadSession();
        Started = true;
        ready();
    });

    public void RefreshToken(Action done) => Answer(() =>
    {
        if (Token != null)
            Enter(Token.UserId, Token.Permissions, HoursOfLogin);
        done();
    });

    public void Login(IReadOnlyList<string> permissions, bool toPublish, Action<LoginResult> done)
    {
        List<(string, Action)> choices = toPublish && Account is { } known
            ? [("Allow", () => LogIn(known))]
            : [.. _accounts.Select(account => (NameOf(account["me"]!), (Action)(() => LogIn(account))))];
        choices.Add(("Fail", () => done(new LoginResult(Error: Refused))));
        choices.Add(("Leave", () => done(new LoginResult(IsCancelled: true))));
        StandInWindow.Ask(Title, toPublish ? "May the game write in your name?" : "Who are you?", [.. choices]);

        void LogIn(JsonObject account)
        {
            var granted = IdOf(account) == Token?.UserId ? Token.Permissions : [];
            Enter(IdOf(account), [.. granted.Union(permissions)], (int?)account["hours"] ?? HoursOfLogin);
            Answer(() => done(new LoginResult()));
        }
    }

    public void Logout()
    {
        Token = null;
        Try(static () => SafeFile.Delete(SessionFile));
    }

    public void Query(string path, IReadOnlyDictionary<string, string>? form, Action<string?, string?> done)
    {
        var account = Token?.Until > Host.Time.GetUtcNow() ? Account : null;
        var name = path.Split('?')[0];
        Answer(() =>
        {
            if (form != null && account != null)
                Stories.Add((name, form));
            var answer = account == null ? null : form != null ? $$"""{"id":"s{{Stories.Count}}"}""" : name switch
            {
                "/me" => account["me"]!.ToJsonString(),
                "/me/friends" => List(account["friends"]),
                "/me/invitable_friends" => List(account["invitable_friends"], (int?)account["more"] ?? 0),
                _ => null,
            };
            done(answer ?? Wrong, answer == null ? Refused : null);
        });
    }

    public void AskFriends(string message, IReadOnlyList<string> to, string title, string data, Action<string?> done)
    {
        if (Account == null || to.All(string.IsNullOrEmpty))
        {
            Answer(() => done(Cancelled));
            return;
        }
        Ask($"{message}\nto {to.Count} of your friends", "Send", done, () =>
        {
            Requests.Add((string.Join(',', to), data));
            return new JsonObject { ["request"] = $"r{Requests.Count}", ["to"] = new JsonArray([.. to.Select(static id => JsonValue.Create(id))]) };
        });
    }

    public void Share(SharedPost post, Action<string?> done) => Ask(post.Text, "Share", done, () =>
    {
        Posts.Add(post);
        return new JsonObject { ["postId"] = $"p{Posts.Count}" };
    });

    public void Purchase(float price, string currency, IReadOnlyDictionary<string, object?> details) { }

    public void Activated() { }

    public void LaunchLink(Action<string?> done) => Answer(() => done(Link));

    public void InstallLink(Action<string?> done) => Answer(() => done(Link));

    /// <summary>As slowly as the account wants it.</summary>
    void Answer(Action answer) => StandIn.Later(answer, (float?)Account?["seconds"] ?? 0);

    void Ask(string question, string yes, Action<string?> done, Func<JsonObject> act) => StandInWindow.Ask(Title, question,
        (yes, () =>
        {
            var answer = act().ToJsonString();
            Answer(() => done(answer));
        }
    ),
        ("Fail", () => done(Wrong)),
        ("Cancel", () => done(Cancelled)));

    void Enter(string id, IReadOnlyList<string> permissions, int hours)
    {
        Token = new NetworkToken(Guid.NewGuid().ToString("N"), id, permissions, Host.Time.GetUtcNow().AddHours(hours));
        var session = new Session(id, [.. permissions], Token.Until);
        Try(() => SafeFile.Write(SessionFile, JsonSerializer.SerializeToUtf8Bytes(session)));
    }

    static NetworkToken? ReadSession()
    {
        Session? session = null;
        Try(() => session = SafeFile.Read(SessionFile) is { } content ? JsonSerializer.Deserialize<Session>(content) : null);
        return session == null ? null : new NetworkToken(Guid.NewGuid().ToString("N"), session.Id, session.Permissions, session.Until);
    }

    /// <summary>Without its file the next run begins logged out.</summary>
    static void Try(Action act)
    {
        try
        {
            act();
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or JsonException)
        {
            Host.Log.Write(LogKind.Warning, $"{SessionFile}: {e.Message}");
        }
    }

    string List(JsonNode? friends, int more = 0)
    {
        var known = friends?.AsArray().Select(static friend => friend!.DeepClone()).ToList() ?? [];
        var names = _accounts.SelectMany(static account => account["invitable_friends"]?.AsArray() ?? []).ToList();
        for (var i = 0; i < more; i++)
        {
            var copy = names[i % names.Count]!.DeepClone();
            copy["id"] = $"{FirstOfMore + i}";
            known.Add(copy);
        }
        return new JsonObject { ["data"] = new JsonArray([.. known]) }.ToJsonString();
    }

    static string IdOf(JsonObject account) => (string)account["me"]!["id"]!;

    static string NameOf(JsonNode person) => (string)person["first_name"]!;

    sealed record Session(string Id, string[] Permissions, DateTimeOffset Until);
}
