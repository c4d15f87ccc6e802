using pellatrove.booster;
using pellatrove.domain.answers;
using pellatrove.misc;

namespace pellatrove.domain;

// What the server has said about the game and the player.
public partial class Repository
{
    /// <summary>The level of boosters that nobody gets.</summary>
    const int NEVER = 999999;

    User? _user, _nobody;

    /// <summary>An empty profile before the server has given one.</summary>
    public virtual User user => _user ?? (_nobody ??= new User(null));

    /// <summary>An empty one before the server has given it.</summary>
    public virtual GameConfig gameConfig { get; private set; } = new();

    public virtual BoostersAvailability boostersAvailable { get; private set; } = new();
    public virtual List<StarBonusData> starBonuses { get; private set; } = [];

    /// <summary>Replaces the profile. It is announced when it can be asked, after what it announces while it is read.</summary>
    public virtual void setUser(ValueMap data)
    {
        _user = new User(data);
        dispatchUserUpdate();
    }

    public virtual void setGameConfig(ValueMap data)
    {
        billingItemManager.parse(data.items("billingItems"));
        setBoostersAvailability(data.part("boostersAvailability"));
        dispatchEvent(new UserEvent(UserEvent.COINS_DATA_CHANGED));
        gameConfig = new GameConfig(data);
    }

    public virtual void setBoostersAvailability(ValueMap? data)
    {
        var availability = new BoostersAvailability();
        availability.parse(data);
        boostersAvailable = availability;
    }

    public virtual void setStarBonus(ValueMap data) => starBonuses = [.. data.parts("bonuses").Select(read<StarBonusData>)];

    public virtual List<LotteryData> createData(List<object?> data) => [.. data.OfType<ValueMap>().Select(read<LotteryData>)];

    public virtual void syncTimeUtil(ValueMap response) => timeUtil.setDiffWithServerTimeMs(response);

    public virtual void updateTimeUtil(double newServerTime) => timeUtil.updateWithServerTimeMs(newServerTime);

    public virtual void dispatchUserUpdate() => dispatchEvent(new UserEvent(UserEvent.UPDATED));
    public virtual void dispatchProfileTypeUpdate() => dispatchEvent(new UserEvent(UserEvent.PROFILE_TYPE_CHANGED));
    public virtual void dispatchShopProfileTypeUpdate() => dispatchEvent(new UserEvent(UserEvent.SHOP_PROFILE_TYPE_CHANGED));

    /// <summary>The boosters that the player can't use yet.</summary>
    public virtual List<string> getLockBoosters() => BoosterController.BOOSTERS_LIST.FindAll(booster =>
        boostersAvailable.getReqLevel(booster) is >= 1 and var level && !user.isCompleteConcreteLevel(level));

    public virtual bool availableBooster(string boosterId) => !getLockBoosters().Contains(boosterId);

    /// <summary>The booster of the levels that comes next; none when the player has them all.</summary>
    public virtual string? getNextUnLockBooster()
    {
        var last = int.Max(1, user.findLastLevel());
        return BoosterController.BOOSTERS_FIELD_LIST
            .Where(booster => boostersAvailable.getReqLevel(booster) is var level && level >= last && level < NEVER)
            .MinBy(boostersAvailable.getReqLevel);
    }

    /// <summary>The booster that the player has got by winning this level just now.</summary>
    public virtual string? unlockBoosterOnCurrentLevel(int level) =>
        user.findLevel(level)?.completedFirstTime == true ? boostersAvailable.getBonusFromLevel(level) : null;

    static T read<T>(ValueMap data) where T : IParse, new()
    {
        var record = new T();
        record.parse(data);
        return record;
    }
}
