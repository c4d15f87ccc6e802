using pellatrove.domain;
using pellatrove.game.data;

namespace pellatrove.social.fb;

/// <summary>Shares what the player has achieved.</summary>
[NotBuiltYet]
public class Postings
{
    static readonly Postings INSTANCE = new();

    public static Postings getInstance() => INSTANCE;

    public virtual void postWinLevel(UserLevel? userLevel, int finalScore, string area, StarLevel star, bool bossLevel) { }

    /// <summary>None when there is nothing to tell; so the other.</summary>
    public virtual PostingItem? getLocationCompletePosting(int locationId, string locationTitle) => null;

    public virtual PostingItem? getBonusLocationCompletePosting(int locationId) => null;
    public virtual PostingItem? getRecipePosting(string recipeName, string image) => null;
    public virtual PostingItem? getBoostersUnlockPosting(string boosterName) => null;
    public virtual PostingItem? getQuestPosting() => null;

    /// <param name="friends">The place is among them, and not among all players.</param>
    public virtual PostingItem? getLeaderboardPosting(int place, bool friends) => null;
}
