using pellatrove.domain.answers;
using pellatrove.misc;

namespace pellatrove.domain;

/// <summary>The player's lives. Times are milliseconds of the server's time.</summary>
public class UserLives : IParse
{
    public UserLives(ValueMap? data) => parse(data);

    public virtual int lives { get; private set; }

    /// <summary>More come only as gifts, not with time.</summary>
    public virtual int maxLives { get; private set; }

    /// <summary>When the last life came back; the next one is counted from here.</summary>
    public virtual double livesRestored { get; set; }

    /// <summary>When the time without lost lives ends, 0 when there is none.</summary>
    public virtual double unlimitedLifeTimeMs { get; set; }

    /// <summary>The player hasn't been told yet that this time is over.</summary>
    public virtual bool showUnlimitedExpired { get; set; }

    public virtual bool hasUnlimitedLife => unlimitedLifeTimeMs > 0;

    /// <summary>Replaces all values of the server.</summary>
    public virtual void parse(ValueMap? data)
    {
        if (data == null) return;
        lives = data.integer("lives");
        maxLives = data.integer("maxLives");
        livesRestored = data.number("livesRestored");
        unlimitedLifeTimeMs = data.number("unlimitedLifeExpirationTime");
    }

    /// <summary>Knows no limit: the caller adds no more than are missing.</summary>
    public virtual void addLives(int count, double lastRestorationMs)
    {
        if (count <= 0) return;
        lives += count;
        livesRestored = lastRestorationMs;
    }

    public virtual void removeUnlimitedLife() => unlimitedLifeTimeMs = 0;
}
