using pellatrove.domain.answers;
using pellatrove.domain.billingItem;
using pellatrove.domain.cookbook;
using pellatrove.domain.scenarios;
using pellatrove.domain.speak;
using pellatrove.domain.tutorial;
using pellatrove.location;
using pellatrove.misc;

namespace pellatrove.domain;

/// <summary>The settings of the game that the server gives. What it leaves out is 0 or empty.</summary>
public class GameConfig : IParse
{
    /// <summary>An empty configuration, for the time before the server has given one.</summary>
    public GameConfig() { }

    public GameConfig(ValueMap data) => parse(data);

    /// <summary>Seconds until a life comes back.</summary>
    public virtual int restoreDelaySec { get; private set; }
    public virtual int lifeCost { get; private set; }
    public virtual int maxIncreaseLives { get; private set; }

    /// <summary>The moves that the booster of this name adds.</summary>
    public virtual int bonusMoves { get; private set; }
    public virtual int mailSendLimit { get; private set; }
    public virtual int mailReceiveLimit { get; private set; }
    public virtual int livesRequestLimit { get; private set; }
    public virtual int lotteryFastDelay { get; private set; }
    public virtual int lotteryDailyDelay { get; private set; }

    /// <summary>The moves that the booster of this name adds.</summary>
    public virtual int bonusAskedMoves { get; private set; }

    /// <summary>Whoever never paid and has fewer coins than this gets the first offer of moves.</summary>
    public virtual int movesActionCoinCondition { get; private set; }

    /// <summary>The step in which that offer's price goes up with the player's coins.</summary>
    public virtual int movesActionCoinAdd { get; private set; }
    public virtual int movesActionMinPrice { get; private set; }

    /// <summary>The name of that offer in the shop.</summary>
    public virtual string? movesActionName { get; private set; }

    /// <summary>After a lost level, the sale opens for players with fewer coins.</summary>
    public virtual int availableActionMinCoins { get; private set; }
    public virtual int firstPaymentMinCoins { get; private set; }

    /// <summary>What a new player has.</summary>
    public virtual List<Reward> rewardsForUser { get; private set; } = [];

    /// <summary>Coins for the first login to the social network.</summary>
    public virtual int rewardsForFacebookLogin { get; private set; }
    public virtual TutorialConfig tutorialConfig { get; private set; } = new();
    public virtual SpeakConfig speakConfig { get; private set; } = new();

    /// <summary>The names of the languages that the game speaks, by their codes.</summary>
    public virtual ValueMap? languagesList { get; private set; }

    /// <summary>Up to this level nothing costs a life.</summary>
    public virtual int firstLevelsWithUnlimitedLife { get; private set; }

    /// <summary>How often a dialog shows an offer for a film before it shows the next one.</summary>
    public virtual int prefailLotShowLimit { get; private set; } = 1;
    public virtual int secondsBeforeVideoAds { get; private set; }
    public virtual List<object?>? firstFBConnectFromMobileReward { get; private set; }
    public virtual ScenarioProcessor storyTexts { get; private set; } = new();

    /// <summary>Films for a life that the player may see until the game is started again.</summary>
    public virtual int videoLifeShowTimesPerSession { get; private set; }

    /// <summary>The settings of those who bring films, by their names.</summary>
    public virtual ValueMap? adVideoConfig { get; private set; }
    public virtual CookBookConfig cookBook { get; private set; } = new();

    /// <summary>Replaces the map's locations too. A part of another form throws.</summary>
    public virtual void parse(ValueMap? data)
    {
        System.ArgumentNullException.ThrowIfNull(data);
        parseNumbers(data);
        adVideoConfig = ConfigValues.record(data, "adVideoConfig");
        tutorialConfig = new TutorialConfig(ConfigValues.list(data, "tutorialConfig"));
        speakConfig = new SpeakConfig(ConfigValues.list(data, "actorSpeech"));
        storyTexts = new ScenarioProcessor(ConfigValues.list(data, "storyTexts"));
        cookBook = new CookBookConfig(ConfigValues.list(data, "cookbook"));
        languagesList = ConfigValues.record(data, "languages");
        LocationManager.parseLocations(ConfigValues.list(data, "locations"));
        parseNewPlayer(data);
        parseLoginReward(data);
    }

    void parseNumbers(ValueMap data)
    {
        restoreDelaySec = data.integer("restoreDelaySec");
        lifeCost = data.integer("lifeCost");
        maxIncreaseLives = data.integer("maxIncreaseLives");
        bonusMoves = data.integer("bonusMoves");
        mailSendLimit = data.integer("mailSendLimit");
        mailReceiveLimit = data.integer("mailReceiveLimit");
        livesRequestLimit = data.integer("livesRequestLimit");
        lotteryFastDelay = data.integer("lotteryFastDelay");
        lotteryDailyDelay = data.integer("lotteryDailyDelay");
        bonusAskedMoves = data.integer("bonusAskedMoves");
        movesActionCoinCondition = data.integer("movesActionCoinCondition");
        movesActionCoinAdd = data.integer("movesActionCoinAdd");
        movesActionMinPrice = data.integer("movesActionMinPrice");
        movesActionName = data.text("movesActionName");
        firstLevelsWithUnlimitedLife = data.integer("firstLevelsWithUnlimitedLife");
        availableActionMinCoins = data.integer("availableActionMinCoins");
        firstPaymentMinCoins = data.integer("firstPaymentMinCoins");
        prefailLotShowLimit = data.integer("prefailLotShowLimit", missing: 1);
        secondsBeforeVideoAds = data.integer("daysBeforeVideoAds");
        videoLifeShowTimesPerSession = data.integer("videoLifeShowTimesPerSession");
    }

    void parseNewPlayer(ValueMap data)
    {
        rewardsForUser = [];
        if (!data.ContainsKey("userPrototype")) return;
        var player = ConfigValues.record(ConfigValues.list(data, "userPrototype")?.FirstOrDefault());
        rewardsForFacebookLogin = player.integer("startCoins");
        rewardsForUser = BillingItemHelper.parseRewards(player.text("boosters"));
    }

    void parseLoginReward(ValueMap data)
    {
        if (!data.ContainsKey("firstFBConnectFromMobileReward")) return;
        firstFBConnectFromMobileReward = JsonExtension.jsonToArray(data.text("firstFBConnectFromMobileReward"));
        rewardsForFacebookLogin = (firstFBConnectFromMobileReward ?? [])
            .Select(ConfigValues.record)
            .Where(static reward => reward.text("name") == Reward.TH_COINS)
            .Sum(static reward => reward.integer("count"));
    }
}
