using pellatrove.domain.answers;
using pellatrove.localProgress.user;
using pellatrove.misc;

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

    /// <summary>The player has won: he gets what the server answers.</summary>
    public void win(User user, ValueMap response)
    {
        // Before the profile knows it.
        firstQuest = !user.quest.available && response.ContainsKey("quest");
        user.updateData(response);
        var (location, bonusLocation) = (response.part("rewardLocation"), response.part("rewardBonusLocation"));
        foreach (var opened in new[] { location, bonusLocation })
        {
            if (opened == null) continue;
            user.addLocation(opened.part("location"));
            user.addLevel(opened.part("level"));
        }
        openedLevel = null;
        foreach (var key in new[] { "openedBonusLv", "openedLv" })
            if (response.part(key) is { } level) openedLevel = user.addLevel(level);

        (result, endedLevel) = (WIN_RESULT, user.updateLevel(response.part("ended")));
        (rewardCoinsText, coinsSale) = (response.text("rewardCoinsText"), response.flag("coinsSale"));
        (locationOpened, bonusLocationOpened) = (location != null, bonusLocation != null);
    }

    /// <summary>If the program has ended before the player saw what his last win brings, the map shows it now.</summary>
    public void recall(User user)
    {
        if (user.findLevel(LocalWin.unseen) is { completedFirstTime: true } won)
            (result, endedLevel, openedLevel) = (WIN_RESULT, won, user.findLevel(won.level + 1));
    }

    /// <summary>All news have been shown.</summary>
    public virtual void clean()
    {
        firstQuest = coinsSale = false;
        rewardCoinsText = result = null;
        openedLevel = endedLevel = null;
    }
}
