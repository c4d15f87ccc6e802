using pellatrove.domain.answers;
using pellatrove.game;
using pellatrove.misc;
using pellatrove.net;
using pellatrove.windows.gameChangeDialog;
using Platform;

namespace pellatrove.domain;

// What the player pays, and what may be offered for that.
public partial class User
{
    /// <summary>Players who came through one of these see the other games at once.</summary>
    static readonly string[] REFERRERS_OF_GAMES = ["wimbrell_banner", "ferrowind_banner", "game_change_dialog"];

    /// <summary>0 for no news.</summary>
    public virtual void updateProfileType(int type)
    {
        if (type == 0 || type == profileType) return;
        profileType = type;
        Repository.getInstance().dispatchProfileTypeUpdate();
    }

    public virtual void updateShopProfileType(int type)
    {
        if (type == 0 || type == shopProfileType) return;
        shopProfileType = type;
        Repository.getInstance().dispatchShopProfileTypeUpdate();
    }

    public virtual void updateProfileGroup(int group) => profileGroup = group == 0 ? profileGroup : group;

    public virtual void updateShopProfileGroup(int group) => shopProfileGroup = group == 0 ? shopProfileGroup : group;

    public virtual bool isWhale(bool isShopType = true) => ProfileTypes.isWhale(typeFor(isShopType));
    public virtual bool isNotPayed(bool isShopType = true) => ProfileTypes.isNotPayed(typeFor(isShopType));
    public virtual bool isActiveNotPayed(bool isShopType = true) => ProfileTypes.isActiveNotPayed(typeFor(isShopType));
    public virtual bool isPayed(bool isShopType = true) => ProfileTypes.isPayed(typeFor(isShopType));

    /// <summary>The player is about to lose a life in this level. Remembers only the first times.</summary>
    public virtual void setLoseLifeInfo(int level)
    {
        var left = lives.lives - 1;
        if (levelFirstLifeLost < 1 && left < lives.maxLives) levelFirstLifeLost = level;
        if (left >= 1) return;
        if (levelFirstAllLivesLost < 1) levelFirstAllLivesLost = level;
        if (levelFirstTotalDie < 1) levelFirstTotalDie = level;
    }

    /// <summary>Whether another game may be shown: to players without lives, and to those who pay only at weekends.</summary>
    public virtual bool canOpenChangeWindow()
    {
        // The other game's page could not be opened.
        if (!ApiConnector.getInstance().online) return false;
        if (PlatformInfo.getSocialPlatform() != "FB" && !hasNewGames()) return false;
        if (GameChangeDialog.dontShowAgain) return false;
        if (isPayed(isShopType: false) && !cameForGames() && !isWeekend()) return false;
        return lives.lives < 1;
    }

    /// <summary>Whether the player may see films for rewards.</summary>
    public virtual bool canSeeVideoAdv => ApplicationConfig.getInstance() is { isAdVideoEnabled: true, userId.Length: > 0 }
        && !isPayed(isShopType: false);

    public virtual bool canSeeVideoAdvForLife => canSeeVideoAdv && lives.lives < lives.maxLives && !lives.hasUnlimitedLife
        && Repository.getInstance().buyLivesByVideo <= Repository.getInstance().gameConfig.videoLifeShowTimesPerSession;

    int typeFor(bool isShopType) => isShopType ? shopProfileType : profileType;

    /// <summary>There is a game that the player hasn't been shown since this one was started.</summary>
    static bool hasNewGames() => ApplicationConfig.getInstance().relativeGames is { } games
        && games.Any(static game => game.Value is ValueMap settings && settings.flag("enabled")
            && (GameChangeDialog.showTimesDict?.GetValueOrDefault(game.Key) ?? 0) == 0);

    static bool cameForGames() => ApplicationConfig.getInstance().referrer is { } referrer
        && REFERRERS_OF_GAMES.Any(referrer.Contains);

    static bool isWeekend() => Host.Time.GetLocalNow().DayOfWeek is DayOfWeek.Saturday or DayOfWeek.Sunday;
}
