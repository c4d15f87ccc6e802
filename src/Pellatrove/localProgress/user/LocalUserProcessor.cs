using pellatrove.domain;
using pellatrove.domain.answers;
using pellatrove.misc;
using vantex.errors;

namespace pellatrove.localProgress.user;

/// <summary>Lives, coins and boosters in the game's own copy of the player.</summary>
/// <remarks>Times are milliseconds of the server's time; one below 0 means now.</remarks>
public class LocalUserProcessor(LocalUserDataProcessor dataProcessor)
{
    /// <summary>What the server's answers replace; of the boosters only those that they name, as in the profile.</summary>
    public static readonly string[] USER_UPDATE_FIELDS =
    [
        CURRENCY, BOOSTERS, LIVES, "quest", "billingAction", "shopProfileType", "profileType", "shopProfileGroup", "profileGroup", PURCHASES, GIFTS,
        ApplicationConfig.TEST_AB,
    ];

    /// <summary>The receipts of what the player has bought for money and owns: they travel together with his coins.</summary>
    public const string PURCHASES = "purchases";

    /// <summary>What the server has given the player, in its own words: saved with his coins, so that he gets it once.</summary>
    public const string GIFTS = "gifts";

    public const string CURRENCY = "currency", COINS = "coins", BOOSTERS = "boosters";
    public const string LIVES = "lives", MAX_LIVES = "maxLives", RESTORED = "livesRestored";

    const string RESERVED = "livesReserved";

    /// <summary>How long unlimited lives were given for, and the end to which that belongs.</summary>
    const string UNLIMITED = "unlimitedLife", END = "end", LENGTH = "length";

    const string UNLIMITED_UNTIL = "unlimitedLifeExpirationTime", ADMIN_REWARDS = "adminRewards";

    protected ValueMap _user = [];

    public virtual void setUser(ValueMap user) => _user = user;

    public virtual void updateFromResponse(ValueMap updatedData)
    {
        foreach (var field in USER_UPDATE_FIELDS.Where(updatedData.ContainsKey))
            if (field == BOOSTERS) updateBoosters(updatedData.part(field) ?? []);
            else updateParam(field, updatedData[field]);
        foreach (var field in LocalBelongings.FIELDS.Where(updatedData.ContainsKey)) LocalBelongings.know(_user, field);
        if (updatedData.part("updates") is { } updates) updateFromResponse(updates);
    }

    public virtual void updateParam(string paramName, object? value)
    {
        _user[paramName] = value;
        dataProcessor.userChanged = true;
    }

    /// <summary>Keeps one life back for the level that begins; <see cref="checkReservedLives"/> decides about it.</summary>
    public virtual void removeLife() => set(getLives(), RESERVED, 1);

    /// <param name="removeFromUser">The level was lost, and the life with it.</param>
    public virtual void checkReservedLives(bool removeFromUser)
    {
        var lives = getLives();
        if (!lives.ContainsKey(RESERVED)) return;
        if (removeFromUser && lives.number(RESERVED) > 0) takeLife(lives);
        set(lives, RESERVED, 0);
    }

    public virtual void addLife(int count)
    {
        var lives = getLives();
        var most = lives.integer(MAX_LIVES);
        if (lives.integer(LIVES) < most) set(lives, LIVES, int.Min(most, lives.integer(LIVES) + count));
        if (lives.integer(LIVES) == most) setLivesRestored(-1);
        dataProcessor.userChanged = true;
    }

    public virtual void addCoins(int count) => set(getCurrency(), COINS, getCurrency().number(COINS) + count);

    public virtual void restoreLifes()
    {
        set(getLives(), LIVES, getLives().integer(MAX_LIVES));
        setLivesRestored(-1);
    }

    public virtual void addRestoredLives(int restoredAmount, double timeMs)
    {
        for (var i = 0; i < restoredAmount; i++) addLife(1);
        LocalBelongings.restoreLives(_user, restoredAmount);
        setLivesRestored(timeMs);
    }

    /// <summary>The next life counts from here.</summary>
    public virtual void setLivesRestored(double timeMs) => set(getLives(), RESTORED, UserLocalTimestamp.wholeTime(timeMs));

    public virtual void setUnlimitedLifeExpirationTimer(double timeMs) =>
        set(getLives(), UNLIMITED_UNTIL, UserLocalTimestamp.wholeTime(timeMs));

    /// <param name="seconds">From now.</param>
    public virtual bool hasUnlimitedLives(float seconds = 0) =>
        getLives().number(UNLIMITED_UNTIL) > UserLocalTimestamp.now + seconds * 1000;

    public virtual void addUnlimitedLives(int seconds)
    {
        var from = hasUnlimitedLives() ? getLives().number(UNLIMITED_UNTIL) : UserLocalTimestamp.now;
        setUnlimitedLifeExpirationTimer(from + seconds * 1000.0);
        endOfUnlimitedLives();
    }

    /// <summary>They never last longer than they were given for, wherever the clock was then.</summary>
    public virtual double endOfUnlimitedLives()
    {
        var (end, now) = (getLives().number(UNLIMITED_UNTIL), UserLocalTimestamp.now);
        if (end <= now) return end;

        var length = end - now;
        if (_user.part(UNLIMITED) is { } given && given.number(END) == end)
        {
            if (length <= given.number(LENGTH)) return end;
            length = given.number(LENGTH);
            setUnlimitedLifeExpirationTimer(now + length);
        }
        end = getLives().number(UNLIMITED_UNTIL);
        updateParam(UNLIMITED, new ValueMap { [END] = end, [LENGTH] = length });
        return end;
    }

    /// <summary>The server doesn't know how long they were given for.</summary>
    public static void keepLengthOfUnlimitedLives(ValueMap player, ValueMap saved)
    {
        if (saved[UNLIMITED] is { } length) player[UNLIMITED] = length;
    }

    /// <summary>None left is no error.</summary>
    public virtual void useBooster(string boosterName)
    {
        var boosters = getBoosters();
        if (!boosters.ContainsKey(boosterName)) throw new Error($"Unknown booster {boosterName} used");
        if (boosters.integer(boosterName) is >= 1 and var count) set(boosters, boosterName, count - 1);
    }

    public virtual void addBooster(string boosterName, int count) =>
        set(getBoosters(), boosterName, getBoosters().integer(boosterName) + count);

    /// <returns>Whether it is a new one.</returns>
    public virtual bool addPurchase(string receipt)
    {
        var known = _user.items(PURCHASES) ?? [];
        if (known.Contains(receipt)) return false;

        updateParam(PURCHASES, (List<object?>)[.. known, receipt]);
        // The server may hear of it by itself.
        LocalBelongings.forget(_user);
        return true;
    }

    public virtual ValueMap getBoosters() => part(BOOSTERS);

    public virtual ValueMap getLives() => part(LIVES);

    public virtual ValueMap getCurrency() => part(CURRENCY);

    public virtual ValueMap getUser() => _user;

    public virtual void clearAdminRewards()
    {
        if (_user.Remove(ADMIN_REWARDS)) dataProcessor.userChanged = true;
    }

    void updateBoosters(ValueMap counts)
    {
        foreach (var name in counts.Keys) set(getBoosters(), name, counts.integer(name));
    }

    void takeLife(ValueMap lives)
    {
        var before = lives.integer(LIVES);
        set(lives, LIVES, int.Max(0, before - 1));
        // Lives that were missing before have their clock already.
        if (before == lives.integer(MAX_LIVES)) setLivesRestored(-1);
    }

    /// <summary>The server writes an empty map as a list.</summary>
    ValueMap part(string key)
    {
        if (_user.part(key) is not { } map) _user[key] = map = [];
        return map;
    }

    void set(ValueMap map, string key, object value)
    {
        map[key] = value;
        dataProcessor.userChanged = true;
    }
}
