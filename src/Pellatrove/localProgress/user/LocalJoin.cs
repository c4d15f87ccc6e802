using pellatrove.domain.answers;
using pellatrove.misc;

namespace pellatrove.localProgress.user;

/// <summary>Brings together what the device and the server know of a player, so that neither takes back what he has achieved.</summary>
static class LocalJoin
{
    /// <summary>What can only grow, of levels and of locations.</summary>
    static readonly string[] PROGRESS = ["completed", "scores", "star", "opened", "catShowed", "showed", "mailboxRewarded"];

    /// <summary>Takes over the server's record of a level or of a location.</summary>
    /// <returns>Whether the device knows better. Then the record is marked for the server.</returns>
    public static bool takeRecord(ValueMap own, ValueMap news)
    {
        var isAhead = PROGRESS.Any(key => news.ContainsKey(key) && own.number(key) > news.number(key));
        foreach (var (key, value) in news)
            if (!isAhead || !own.ContainsKey(key) || (PROGRESS.Contains(key) && news.number(key) > own.number(key))) own[key] = value;
        if (isAhead) own[LocalRecords.NEED_SYNC] = true;
        return isAhead;
    }

    /// <summary>Puts what the device knows into the records of a player whom the server has sent.</summary>
    /// <param name="kind">Whose records these are, which is also where they have their number.</param>
    /// <returns>Whether the server lacks some of it.</returns>
    public static bool keepRecords(string kind, ValueMap player, ValueMap saved)
    {
        var records = new LocalRecords(kind) { items = player.items(kind + "s") };
        var isAhead = false;
        foreach (var own in saved.parts(kind + "s"))
        {
            own.Remove(LocalRecords.NEED_SYNC);
            if (records.find(own.integer(kind)) is { } news) isAhead |= takeRecord(own, news);
            else own[LocalRecords.NEED_SYNC] = isAhead = true;
            records.put(own);
        }
        player[kind + "s"] = records.items;
        return isAhead;
    }
}
