using pellatrove.domain.answers;
using pellatrove.misc;
using static pellatrove.localProgress.user.LocalUserProcessor;

namespace pellatrove.localProgress.user;

/// <summary>What the player can spend, here and on the server. The save remembers what the server last had, so that two changes add up and neither undoes the other.</summary>
/// <remarks>
/// Nobody knows what the server has after a change whose answer was lost: then this is forgotten, and what the device has counts.
/// Coins, boosters and lives always go together, because one buys the other.
/// </remarks>
static class LocalBelongings
{
    public static readonly string[] FIELDS = [CURRENCY, BOOSTERS, LIVES, PURCHASES, GIFTS];

    const string KNOWN = "known";

    /// <summary>Whether the server lacks a change, as far as one knows.</summary>
    public static bool isChanged(ValueMap player) => player.part(KNOWN) is not { } known || !isSame(known, copy(player));

    /// <summary>Whether the server's values must be asked for before ours can go there.</summary>
    public static bool isAddedUp(ValueMap player) => player.ContainsKey(KNOWN) && isChanged(player);

    /// <summary>The server has just these.</summary>
    public static void know(ValueMap player) => player[KNOWN] = copy(player);

    /// <summary>The server had these when it answered.</summary>
    public static void know(ValueMap player, ValueMap sent) => player[KNOWN] = copy(sent);

    /// <summary>The server has said one of them.</summary>
    public static void know(ValueMap player, string field)
    {
        if (player.part(KNOWN) is { } known && FIELDS.Contains(field)) known[field] = copy(player)[field];
    }

    /// <summary>A change is on its way, and may arrive without an answer.</summary>
    public static void send(ValueMap player)
    {
        if (isAddedUp(player)) player.Remove(KNOWN);
    }

    public static void forget(ValueMap player) => player.Remove(KNOWN);

    /// <summary>Time gives lives back on both sides.</summary>
    public static void restoreLives(ValueMap player, int count)
    {
        if (player.part(KNOWN)?.part(LIVES) is not { } lives) return;
        lives[LIVES] = double.Min(double.Max(lives.number(LIVES), lives.number(MAX_LIVES)), lives.number(LIVES) + count);
    }

    /// <summary>Takes over what the server has got since, without what the player has done meanwhile being lost.</summary>
    public static void add(ValueMap player, ValueMap server)
    {
        if (player.part(KNOWN) is not { } known) return;

        var own = copy(player);
        foreach (var field in FIELDS.Where(server.ContainsKey))
        {
            if (isSame(own[field], known[field]))
                player[field] = server[field];
            else if (player.part(field) is { } has && server.part(field) is { } news && known.part(field) is { } old)
                foreach (var key in news.Keys)
                    has[key] = addUp(field, has, key, news, old);
        }
        forget(player);
    }

    /// <summary>Nobody knows which are the newer ones: the player keeps the more of each.</summary>
    /// <returns>Whether that is more than the server has.</returns>
    public static bool takeMore(ValueMap player, ValueMap server)
    {
        var (isMore, coins) = (false, player.part(CURRENCY)?.number(COINS));
        foreach (var field in FIELDS)
        {
            var more = field is PURCHASES or GIFTS ? gotWith(player, server, field, coins) : moreOf(player[field], server[field]);
            isMore |= !isSame(more, server[field]);
            if (more != null) player[field] = more;
        }
        forget(player);
        return isMore;
    }

    static object? addUp(string field, ValueMap own, string key, ValueMap news, ValueMap old)
    {
        if (isSame(own[key], old[key]) || !own.ContainsKey(key)) return news[key];
        // Times, and the life that is at stake in a level, are no sums.
        if (!old.ContainsKey(key) || (field == LIVES && key != LIVES)) return own[key];

        var sum = double.Max(0, own.number(key) + news.number(key) - old.number(key));
        return field == LIVES ? double.Min(sum, double.Max(own.number(key), own.number(MAX_LIVES))) : sum;
    }

    /// <summary>What was bought or given belongs to the greater heap of coins. Whatever only the other one held comes again.</summary>
    /// <remarks>A server that has given nothing yet has forgotten the player, and what still waits for him.</remarks>
    static object? gotWith(ValueMap player, ValueMap server, string field, double? coins) =>
        coins >= server.part(CURRENCY)?.number(COINS) || server[field] is not (ValueMap { Count: > 0 } or List<object?> { Count: > 0 })
            ? player[field]
            : server[field];

    static object? moreOf(object? own, object? news)
    {
        if (own is not ValueMap map || news is not ValueMap other) return own ?? news;

        var more = new ValueMap();
        foreach (var key in map.Keys.Union(other.Keys))
            more[key] = !map.ContainsKey(key) || (other.number(key) > map.number(key) && key != RESTORED) ? other[key] : map[key];
        return more;
    }

    static ValueMap copy(ValueMap player)
    {
        var belongings = new ValueMap();
        foreach (var field in FIELDS) belongings[field] = player[field];
        belongings = JsonExtension.jsonToDictionary(JsonExtension.toJson(belongings))!;
        // This time goes on by itself.
        belongings.part(LIVES)?.Remove(RESTORED);
        return belongings;
    }

    static bool isSame(object? one, object? other) => JsonExtension.toJson(one) == JsonExtension.toJson(other);
}
