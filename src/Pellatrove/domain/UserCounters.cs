using pellatrove.domain.answers;
using pellatrove.misc;

namespace pellatrove.domain;

/// <summary>How much the player and the friends have sent each other, and on how many days in a row the player came.</summary>
public class UserCounters : IParse
{
    public UserCounters(ValueMap? data) => parse(data);

    public virtual int livesSent { get; private set; }
    public virtual int mailSent { get; private set; }
    public virtual int mailReceived { get; private set; }
    public virtual int loginSeries { get; private set; }
    public virtual bool loginBonus { get; private set; }

    /// <summary>Replaces all values, and tells it at once.</summary>
    public virtual void parse(ValueMap? data)
    {
        if (data == null) return;
        livesSent = data.integer("livesSent");
        mailSent = data.integer("mailSent");
        mailReceived = data.integer("mailReceived");
        loginSeries = data.integer("loginSeries");
        loginBonus = data.flag("loginBonus");
        Repository.getInstance().dispatchUserUpdate();
    }
}
