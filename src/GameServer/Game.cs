using System.Security.Cryptography;
using System.Text;
using System.Text.Json.Nodes;

namespace GameServer;

/// <summary>Answers the calls of the game.</summary>
/// <remarks>A new call is one line in <see cref="Do"/>; what it does to the player stands in <see cref="Player"/> or <see cref="Gifts"/>.</remarks>
public sealed class Game(ServerData data, Func<double> now, Func<string> url)
{
    internal const string Login = "mobile.login";

    /// <summary>Calls to which there is nothing to say.</summary>
    static readonly HashSet<string> News =
    [
        "flush", "billing.startTransaction", "billing.cancelPayment", "user.getSocialInfo", "user.saveFeedback",
        "user.log", "social.log", "user.setSoundSettings", "user.setStorylineSettings", "user.setPushNotifSettings",
        "user.setNotifToken", "user.setInstallRefParams", "user.setReturnRefParams",
    ];

    const string Files = "/static/";

    /// <summary>The group of players in which things are tried out.</summary>
    const string TestGroup = "testAB";

    /// <summary>No other server has a player of this name.</summary>
    const string Home = "home";

    /// <summary>What the makers of a game with a store also show there.</summary>
    const string OtherGames = """
        {"quenby": {"enabled": true, "priority": true, "storeUrl": "https%3A%2F%2Fexample.com%2Fquenby", "urlScheme": "quenby"},
         "toast": {"enabled": true, "storeUrl": "https%3A%2F%2Fexample.com%2Ftoast", "urlScheme": "toast"}}
        """;

    readonly JsonObject _settings = JsonValues.Parse(data.Settings).Part("response");
    readonly JsonObject _gifts = GiftsOf(data);
    readonly Sales _sales = new(data.Sales);

    /// <summary>The last number of a player or a login. No other run has the same ones: a game that goes on knows who it was.</summary>
    long _number = Random.Shared.Next(1, int.MaxValue) * 1000L;

    /// <summary>On which device each login was.</summary>
    readonly Dictionary<string, string> _devices = [];

    /// <summary>Who plays on each device. He may have several.</summary>
    readonly Dictionary<string, string> _users = [];

    /// <summary>The device whose call is being answered.</summary>
    string _device = "";

    /// <summary>The only player, if this game is our home.</summary>
    Player? _host;

    /// <summary>The players by their numbers.</summary>
    public Dictionary<string, Player> Players { get; } = [];

    /// <summary>What a game does that can't be right.</summary>
    public List<string> Faults { get; } = [];

    /// <summary>The next calls with these names are refused.</summary>
    public Dictionary<string, (int Code, string Message)> Refused { get; } = [];

    /// <summary>Is said with the next calls of these names, such as "flash_reload".</summary>
    public Dictionary<string, string> Said { get; } = [];

    bool HasStore => data.Sales != null;

    /// <summary>Lives in the game of this player from now on, who is as his game has saved him.</summary>
    /// <param name="save">None for a new player.</param>
    public void MoveIn(string? save) =>
        _host = save == null ? NewPlayer(Home, isAtHome: true) : new Player(Home, JsonValues.Parse(save), _settings, _gifts, now) { IsAtHome = true };

    /// <summary>Somebody has come to this level elsewhere, with an account in the social network.</summary>
    public void Add(string socialId, int level)
    {
        var player = Welcome();
        player.SocialId = socialId;
        for (var won = 1; won < level; won++)
        {
            player.BeginLevel(won, opensLevel: false);
            player.EndLevel(won, isWon: true, scores: 1000, stars: 2);
        }
    }

    /// <summary>A file that the game may load.</summary>
    /// <param name="path">The address without the server.</param>
    public byte[]? FileAt(string path) => path.StartsWith(Files) ? data.File(path[Files.Length..].Split('?')[0]) ?? [] : null;

    public string Answer(string path, string body)
    {
        var request = ServerRequest.Of(path, body);
        return Write(request, Answer(request));
    }

    /// <summary>What goes back when nothing is wrong.</summary>
    public static string Write(ServerRequest request, List<JsonObject> answers) =>
        (request.IsBatch ? new JsonObject { ["response"] = new JsonArray([.. answers]) } : answers[0]).ToJsonString();

    public List<JsonObject> Answer(ServerRequest request)
    {
        var isSigned = !request.IsBatch || request.Form["sig"] == Sign(request.Form["token"], request.Form["commands"]);
        if (!isSigned) Faults.Add("A wrong signature: " + request);
        return [.. request.Calls.Select(call => Answer(call, request.Form.GetValueOrDefault("token", ""), isSigned))];
    }

    JsonObject Answer(JsonObject call, string token, bool isSigned)
    {
        var name = call.Text("command");
        var answer = new JsonObject { ["command"] = name, ["serverTime"] = now() };
        try
        {
            if (!isSigned) throw new Refusal(Refusal.WrongSignature, "The signature is wrong");
            if (Refused.Remove(name, out var refusal)) throw new Refusal(refusal.Code, refusal.Message);
            answer["response"] = name == Login ? LogIn(call, token) : Do(name, call, PlayerOf(token));
        }
        catch (Refusal refusal)
        {
            answer["error"] = new JsonObject { ["code"] = refusal.Code, ["message"] = refusal.Message };
        }
        if (Said.Remove(name, out var word)) answer[word] = true;
        return answer;
    }

    /// <param name="token">Of the game that the player has chosen for this device, if he has just done so.</param>
    JsonObject LogIn(JsonObject call, string token)
    {
        var device = call.Text("deviceId");
        var player = _host ?? Players.Values.FirstOrDefault(other => other.Tokens.Contains(token))
            ?? UserOf(device) ?? Welcome();
        if (UserOf(device) == null) _users[device] = player.Id;
        var answer = JsonValues.Parse(data.Login).Part("response").DeepClone().AsObject();
        (answer["token"], answer["userId"], answer["lang"]) = (NewToken(player, device), player.Id, call.Text("lang"));
        (answer["apiHost"], answer["resources"]) = (url() + "/m3api/", url() + Files);
        if (player.IsAtHome) answer["hasSave"] = true;
        if (player.SocialId != null) answer["socialId"] = player.SocialId;
        if (player.Data.ContainsKey(TestGroup)) answer[TestGroup] = player.Data.Integer(TestGroup);
        if (HasStore) (answer["relativeGames"], answer["rateUrl"]) = (JsonNode.Parse(OtherGames), "https://example.com/rate");
        return answer;
    }

    Player NewPlayer(string id, bool isAtHome = false) =>
        new Player(id, JsonValues.Parse(data.NewPlayer).Part("response").DeepClone().AsObject(), _settings, _gifts, now) { IsAtHome = isAtHome }.BeginAnew();

    Player Welcome()
    {
        var id = $"{++_number}";
        return Players[id] = NewPlayer(id);
    }

    Player? UserOf(string device) => Players.GetValueOrDefault(_users.GetValueOrDefault(device, ""));

    string NewToken(Player player, string device)
    {
        var token = $"t{++_number}";
        player.Tokens.Add(token);
        _devices[token] = device;
        return token;
    }

    Player PlayerOf(string token)
    {
        var player = _host ?? Guest(token);
        foreach (var (receipt, item) in _sales.Of(player)) player.Receive(receipt, item);
        return player;
    }

    Player Guest(string token)
    {
        if (token == "") throw new Refusal(Refusal.NoToken, "Who is there?");
        if (Players.Values.FirstOrDefault(known => known.Tokens.Contains(token)) is { } player)
        {
            _device = _devices[token];
            _users[_device] = player.Id;
            return player;
        }
        Faults.Add("A wrong token");
        throw new Refusal(Refusal.InvalidToken, "Nobody has this token");
    }

    JsonNode? Do(string name, JsonObject call, Player player)
    {
        switch (name)
        {
            case "sync.time":
                return new JsonObject { ["clientTime"] = call.Number("time"), ["serverTime"] = now() };
            case "config.game":
                return _settings.DeepClone();
            case "user.get":
                var returned = player.Return();
                returned["rateDialogEnabled"] = HasStore;
                return returned;
            case "user.sync":
                return new JsonObject { ["diff"] = player.Sync(call.Part("data")) };
            case "user.setLanguage":
                return new JsonObject { ["lang"] = call.Text("lang") };
            case "user.setSocialId":
                return Link(player, call.Text("socialId"));
            case "user.getCustomParams":
                return player.Belongings();
            case "level.begin":
                player.BeginLevel(call.Integer("lv"), call.Flag("addLevel"));
                return new JsonObject();
            case "level.open":
                return player.OpenForTest(call.Integer("lv"));
            case "level.booster":
                player.UseBooster(call.Text("booster"));
                return player.Belongings(new JsonObject { ["changed"] = true });
            case "level.boosterSimplification":
                player.MakeEasier(call.Integer("lv"), call.Integer("indexByBoosters"));
                return new JsonObject();
            case "level.close":
                return player.EndLevel(call.Integer("lv"), isWon: false, scores: 0, stars: 0);
            case "level.end":
                Check(call, "lv", "scores", "star", "completed");
                return player.EndLevel(call.Integer("lv"), call.Flag("completed"), call.Integer("scores"), call.Integer("star"));
            case "level.top" or "friends.top":
                return new JsonObject { ["friends"] = Friends(call.Text("friends")) };
            case "leaderboard.top":
                return Leaderboard(player);
            case "location.catShowed":
                return new JsonObject { ["location"] = player.ShowCat(call.Integer("location")).DeepClone() };
            case "location.claimMailBoxRewards":
                return player.OpenMailBox(call.Integer("location"));
            case "mail.check":
                return new JsonArray([.. player.Gifts.Mails.Select(static mail => mail.DeepClone())]);
            case "mail.take":
                var letter = player.Gifts.TakeLetter(call.Integer("mailId"));
                return player.Belongings(new JsonObject { ["giftType"] = letter.Text("giftType") });
            case "mail.remove" or "mail.sendResponse":
                player.Gifts.DropLetter(call.Integer("mailId"));
                return new JsonObject();
            case "mail.sendGift":
                Check(call, "gift", "count", "time", "network", "friend");
                // Developers give themselves presents.
                if (call.Text("friend") == (player.SocialId ?? player.Id)) player.Gifts.SendFromSelf(call.Text("gift"), call.Integer("count"));
                return new JsonObject();
            case "mail.sendRequest":
                Check(call, "gift", "time", "network", "friend");
                return new JsonObject();
            case "billing.buyItem":
                Check(call, "item", "place", "goal", "level", "attempt", "time");
                return player.Buy(call.Text("item")) ? player.Belongings(new JsonObject { ["completed"] = true }) : null;
            case "billing.useSpecialOffer":
                var isGiven = player.Gifts.OpenChest(call.Text("item")) || player.Gifts.TakePresent(call.Text("item"));
                return isGiven ? player.Gifts.AddTo(player.Belongings()) : null;
            case "unityAds.checkVideoReward":
                player.Present(call.Text("item"));
                return player.Belongings(new JsonObject { ["completed"] = true });
            case "user.wipe":
                player.Become(JsonValues.Parse(data.NewPlayer).Part("response"));
                player.BeginAnew();
                return new JsonObject();
            case "user.copy":
                player.Become(Known(call.Text("socialId")).Data);
                return new JsonObject();
            case "user.resetSocialQuest":
                player.Data["socialQuest"] = JsonValues.Parse(data.NewPlayer).Part("response")["socialQuest"]?.DeepClone();
                return new JsonObject();
            case "user.setTestAB":
                player.Data[TestGroup] = call.Integer(TestGroup);
                return new JsonObject { [TestGroup] = call.Integer(TestGroup) };
            case "user.setOffer":
                return player.Gifts.BringForward(call.Text("offerType"), call.Integer("dayNum"))
                    ? player.Belongings(new JsonObject { ["completed"] = true })
                    : new JsonObject { ["completed"] = false, ["message"] = $"This server has no {call.Text("offerType")}" };
            case "device.log" when player.IsAtHome && call.Text("type") is "err" or "old":
                throw new Refusal(Refusal.NoPlaceForLogs, "What an error leaves behind stays with the game");
            case "device.log":
                return new JsonObject { ["complete"] = true };
            case "user.removeUnlimitedLives":
                player.EndUnlimitedLives();
                return new JsonObject { ["lives"] = player.Lives.DeepClone() };
            case "user.getDailyBonusInfo":
                return player.Gifts.Bonus();
            case "user.claimBonusReward":
                player.Gifts.TakeBonus();
                return player.Belongings();
            default:
                if (!News.Contains(name)) Faults.Add($"The server doesn't know {name}: say in {nameof(Game)}.{nameof(Do)} what it answers");
                return new JsonObject();
        }
    }

    static JsonObject GiftsOf(ServerData data)
    {
        var rules = JsonValues.Parse(data.Gifts).Part("response");
        return data.Sales == null ? Gifts.WithoutMoney(rules) : rules;
    }

    JsonArray Friends(string ids) => [.. ids.Split(',', StringSplitOptions.RemoveEmptyEntries).Select(id =>
    {
        // Those whom nobody has met play all the same. How well, their last figure says: 7 is the level of "2001", 4 that of "2002".
        var level = Players.Values.FirstOrDefault(player => player.SocialId == id)?.Furthest ?? 10 - 3 * (id[^1] - '0') % 10;
        return new JsonObject { ["socialId"] = id, ["maxLevel"] = level, ["scores"] = 1000 * level, ["avgScore"] = 1000 * level, ["totalStars"] = 2 * level };
    })];

    /// <summary>All who play here, the one with the most stars first.</summary>
    JsonObject Leaderboard(Player player)
    {
        IEnumerable<Player> players = _host != null ? [_host] : Players.Values;
        JsonObject[] places = [.. players.OrderByDescending(static p => p.Stars).Select(static (p, i) => new JsonObject
        {
            ["socialId"] = p.SocialId ?? p.Id, ["totalStars"] = p.Stars, ["avgScore"] = p.AverageScore, ["position"] = i + 1,
        })];
        var own = places.First(place => place.Text("socialId") == (player.SocialId ?? player.Id));
        return new JsonObject
        {
            ["userInfo"] = own.DeepClone(), ["leaderboard"] = new JsonArray([.. places]), ["positionChanges"] = 0, ["nextUpdate"] = 0,
        };
    }

    Player Known(string id) => Players.Values.FirstOrDefault(player => id == player.SocialId || id == player.Id)
        ?? throw new Refusal(Refusal.NoSuchPlayer, $"Nobody here is called {id}");

    JsonObject Link(Player player, string socialId)
    {
        if (Players.Values.FirstOrDefault(other => other != player && other.SocialId == socialId) is { } known)
        {
            return new JsonObject { ["result"] = "relogin", ["token"] = NewToken(known, _device), ["level"] = known.Furthest };
        }
        player.SocialId = socialId;
        return new JsonObject { ["result"] = "ok" };
    }

    void Check(JsonObject call, params string[] signed)
    {
        if (call.Text("sig") == Sign([.. signed.Select(call.Text)])) return;
        Faults.Add("A wrong signature in " + call.Text("command"));
        throw new Refusal(Refusal.WrongSignature, "The signature is wrong");
    }

    string Sign(params string[] values) =>
        Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(string.Concat(values) + data.Key)));
}
