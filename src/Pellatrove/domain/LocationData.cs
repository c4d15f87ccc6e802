using pellatrove.domain.answers;
using pellatrove.domain.billingItem;
using pellatrove.domain.mails;
using pellatrove.misc;

namespace pellatrove.domain;

/// <summary>A stretch of the map with its levels, the same for all players.</summary>
public class LocationData : IParse
{
    /// <summary>A bonus location has the number of its parent, and this more.</summary>
    const int BONUS = 1000;

    /// <param name="data">None for a location that the map lacks.</param>
    public LocationData(ValueMap? data = null) => parse(data);

    /// <summary>The number with at least two digits.</summary>
    public virtual string name { get; private set; } = "";
    public virtual List<Reward> rewards { get; private set; } = [];

    /// <summary>What lies on the map, as the server sent it.</summary>
    public virtual ValueMap? mapRewards { get; private set; }

    public virtual int levelBegin { get; private set; }
    public virtual int levelEnd { get; private set; }
    public virtual bool catShowed { get; private set; }
    public virtual int location { get; private set; }

    /// <summary>The location is part of this version's map.</summary>
    public virtual bool exist { get; private set; }
    public virtual string? catName { get; private set; }
    public virtual bool isBonus { get; private set; }

    /// <summary>The stars that open it.</summary>
    public virtual int needStars { get; private set; }

    /// <summary>The number of the bonus location that belongs to it, 0 for none.</summary>
    public virtual int numBonusLocation { get; private set; }

    /// <summary>The number of the location to which a bonus location belongs.</summary>
    public virtual int parentLocation { get; private set; }
    public virtual string? postingMessage { get; private set; }

    /// <summary>How the player gets there for the first time.</summary>
    public virtual Transition? transition { get; private set; }
    public virtual MailBoxInfo? mailBox { get; private set; }

    public virtual void parse(ValueMap? data)
    {
        if (data == null) return;
        levelBegin = data.integer("levelBegin");
        levelEnd = data.integer("levelEnd");
        catShowed = data.flag("catShowed");
        location = data.integer("location");
        exist = data.flag("exist");
        catName = data.text("catName");
        isBonus = data.flag("isBonus");
        numBonusLocation = data.integer("bonusLocation");
        needStars = data.integer("needStars");
        postingMessage = data.text("postingMessage");
        transition = Transition.getByName(data.text("transition"));
        mailBox = new MailBoxInfo(data.text("mailBox"));
        name = IntToString.intToString(location, 2);
        mapRewards = data.part("mapRewards");
        rewards = BillingItemHelper.parseRewards(data.text("rewards"));
        parentLocation = isBonus ? location - BONUS : 0;
    }
}
