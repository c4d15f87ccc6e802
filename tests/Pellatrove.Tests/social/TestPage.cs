using pellatrove.domain.answers;
using pellatrove.misc;
using Platform;

namespace pellatrove.social;

/// <summary>The script of a page in the test network. It speaks as the pages of both networks do that have one.</summary>
sealed class TestPage : IWebPage
{
    readonly Dictionary<string, Action<object?>> _game = [];

    /// <summary>What comes of each payment. The test network knows of none.</summary>
    public string? payment;

    /// <summary>What the game wanted to be paid for.</summary>
    public ValueMap? ordered;

    static ISocialNetwork network => Host.Network;

    public void Offer(string function, Action<object?> callback) => _game[function] = callback;

    public object? Call(string function, params object?[] arguments)
    {
        switch (function)
        {
            case "fbInit":
                var enter = (Action<ValueMap?, object?>)arguments[1]!;
                logIn(() => enter(new ValueMap { ["uid"] = network.Token!.UserId, ["accessToken"] = network.Token.Text }, null));
                break;
            case "fbLogin":
                var allow = (Action<object?, object?>)arguments[0]!;
                network.Login(((ValueMap)arguments[1]!).text("scope")!.Split(','), true, result => allow(result.IsCancelled ? null : "ok", result.Error));
                break;
            case "fbApi":
                ((Action<object?, object?>)arguments[1]!)(permissions, null);
                break;
            case "fbUi":
                open((string)arguments[0]!, (ValueMap)arguments[1]!, (Action<ValueMap?>)arguments[2]!);
                break;
            case "swfInit":
                logIn(() => people((me, friends, others) => answer("onInitCompleted", new ValueMap
                {
                    ["me"] = inOtherWords(me),
                    ["friends"] = new List<object?>([.. others.Concat(friends).OfType<ValueMap>().Where(static friend => friend.Count > 0).Select(inOtherWords)]),
                })));
                break;
            case "swfInviteFriends":
                people((_, _, others) => write("", others.OfType<ValueMap>().Select(static friend => friend.text("id")!), "onInviteFriendsCompleted"));
                break;
            case "swfSendMiniMail":
                write((string)arguments[1]!, [(string)arguments[2]!], "onSendMiniMailCompleted");
                break;
            case "swfWallPost":
                var post = (ValueMap)arguments[0]!;
                network.Share(new SharedPost(null, post.text("url") ?? "", post.text("title")!, null, post.text("message")!, post.text("imageUrl")),
                    answer => _game["onWallPostCompleted"](answer!.Contains("postId") ? true : null));
                break;
            case "swfShowPaymentBox":
                ordered = (ValueMap)arguments[0]!;
                _game["onShowPaymentBoxCompleted"](payment);
                break;
            default:
                throw new MissingMethodException(function);
        }
        return null;
    }

    /// <summary>Asks the network for the player, for friends who play, and for the others.</summary>
    public static void people(Action<ValueMap, List<object?>, List<object?>> done) =>
        ask("/me", me => ask("/me/friends", friends => ask("/me/invitable_friends", others => done(me, friends.items("data")!, others.items("data")!))));

    public static List<object?> permissions =>
        [.. network.Token!.Permissions.Select(static name => new ValueMap { ["permission"] = name, ["status"] = "granted" })];

    static void logIn(Action done) => network.Start(() => network.Login(["user_friends"], false, _ => done()));

    static void ask(string path, Action<ValueMap> done) => network.Query(path, null, (answer, _) => done(JsonExtension.jsonToDictionary(answer)!));

    void open(string window, ValueMap data, Action<ValueMap?> done)
    {
        switch (window)
        {
            case "request":
                network.AskFriends(data.text("message")!, data.text("to")!.Split(','), "", data.text("ref")!, answer => done(JsonExtension.jsonToDictionary(answer)));
                break;
            case "share":
                network.Share(new SharedPost(data.text("to"), data.text("href")!, "", data.text("redirect_uri"), "", null),
                    answer => done(answer!.Contains("postId") ? new ValueMap { ["post_id"] = "p" } : null));
                break;
            case "order":
                ordered = data;
                done(JsonExtension.jsonToDictionary(payment));
                break;
        }
    }

    void write(string message, IEnumerable<string> to, string function) => network.AskFriends(message, [.. to], "", "", sent =>
        answer(function, JsonExtension.jsonToDictionary(sent)!.items("to") ?? []));

    void answer(string function, object result) => _game[function](JsonExtension.toJson(result));

    static ValueMap inOtherWords(ValueMap person) => new()
    {
        ["id"] = "test:" + person.text("id"),
        ["displayName"] = person.text("first_name"),
        ["photo"] = person.part("picture")?.part("data")?.text("url"),
        ["hasApp"] = person["installed"],
        ["age"] = 30.0,
    };
}
