namespace pellatrove.domain;

/// <summary>How the last level ended, for the screens that come after it.</summary>
public class LevelResultDO
{
    public const string WIN_RESULT = "level_won";
    public const string LOSE_RESULT = "level_failed";
    public const string QUIT_RESULT = "level_quit";

    /// <summary>The last level that was played to its end; stays when another is quit.</summary>
    public UserLevel? lastEndedLevel;

    /// <summary>The last win opened a new place on the map.</summary>
    public bool locationOpened;
    public bool bonusLocationOpened;

    /// <summary>The stars that the player had in the level before.</summary>
    public virtual int previousStar { get; set; }
    public virtual string? rewardCoinsText { get; set; }
    public virtual UserLevel? openedLevel { get; set; }

    public virtual UserLevel? endedLevel
    {
        get;
        set
        {
            field = value;
            lastEndedLevel = value ?? lastEndedLevel;
        }
    }

    /// <summary>One of the constants, none when there is nothing new.</summary>
    public virtual string? result { get; set; }
    public virtual bool coinsSale { get; set; }

    /// <summary>The win brought the player's first quest.</summary>
    public virtual bool firstQuest { get; set; }

    /// <summary>All news have been shown.</summary>
    public virtual void clean()
    {
        firstQuest = coinsSale = false;
        rewardCoinsText = result = null;
        openedLevel = endedLevel = null;
    }
}
