using pellatrove.domain.answers;
using pellatrove.misc;

namespace pellatrove.domain;

/// <summary>What the player can spend.</summary>
public class UserCurrency : IParse
{
    public UserCurrency(ValueMap? data) => parse(data);

    public virtual int coins { get; set; }
    public virtual int stars { get; set; }
    public virtual int invites { get; private set; }

    /// <summary>Replaces all values.</summary>
    public virtual void parse(ValueMap? data)
    {
        if (data == null) return;
        coins = data.integer("coins");
        stars = data.integer("stars");
        invites = data.integer("invites");
    }
}
