using pellatrove.domain.answers;
using pellatrove.misc;

namespace pellatrove.domain;

/// <summary>What the player has reached in a level.</summary>
public class UserLevel : IParse
{
    /// <summary>Bonus levels have numbers above it, and are shown by their last two digits.</summary>
    const int LAST_REGULAR_LEVEL = 10000;

    int _indexByBoosters;
    bool _isSimplificationAlready;

    public UserLevel(ValueMap data) => parse(data);

    public virtual int level { get; set; }

    /// <summary>The best score.</summary>
    public virtual int scores { get; set; }
    public virtual int star { get; set; }

    /// <summary>How often the player has won it.</summary>
    public virtual int completedCnt { get; set; }
    public virtual int attempts { get; set; }

    /// <summary>What the level itself gives, by its name.</summary>
    public virtual string? reward { get; private set; }

    /// <summary>Lost attempts in a row.</summary>
    public virtual int loseStreak { get; private set; }

    /// <summary>How much boosters have made the level easier, -1 for not at all. Only once in an attempt: setting it ends that.</summary>
    public virtual int indexByBoosters
    {
        get => _indexByBoosters;
        set
        {
            _indexByBoosters = value;
            _isSimplificationAlready = true;
        }
    }

    public virtual bool canSimplificationByBoosters => !_isSimplificationAlready;

    /// <summary>The player may still see a film for a reward in this level.</summary>
    public virtual bool availableSeeAdv { get; set; }

    public virtual string name => idToName(level);
    public virtual bool completed => completedCnt != 0;
    public virtual bool completedFirstTime => completedCnt == 1;

    public virtual void parse(ValueMap? data)
    {
        if (data == null) return;
        level = data.integer("level");
        scores = data.integer("scores");
        star = data.integer("star");
        completedCnt = data.integer("completed");
        attempts = data.integer("attempts");
        reward = data.text("rewards");
        loseStreak = data.integer("loseStreak");
        _indexByBoosters = data.integer("indexByBoosters", missing: -1);
        _isSimplificationAlready = false;
        availableSeeAdv = true;
    }

    public static string idToName(int level) => TextForm.of(level > LAST_REGULAR_LEVEL ? level % 100 : level);

    public virtual string toString() => $"[UserLevel #{level}, completed={completedCnt}, star={star}]";

    public override string ToString() => toString();
}
