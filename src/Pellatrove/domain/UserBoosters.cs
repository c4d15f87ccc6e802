using pellatrove.domain.answers;
using pellatrove.misc;

namespace pellatrove.domain;

/// <summary>The player's stock of boosters, by their names.</summary>
public class UserBoosters : IParse
{
    protected Dictionary<string, int> _boosters = [];

    public UserBoosters(object? data) => parse(data as ValueMap);

    public virtual int wand => getCount(Reward.TH_WAND);
    public virtual int paw => getCount(Reward.TH_PAW);
    public virtual int move => getCount(Reward.TH_MOVE);
    public virtual int lollipop => getCount(Reward.TH_LOLIPOP);
    public virtual int makeSuper => getCount(Reward.TH_MAKE_SUPER);
    public virtual int makeIceCream => getCount(Reward.TH_MAKE_ICECREAM);
    public virtual int explodeSquare => getCount(Reward.TH_EXPLODE_SQUARE);
    public virtual int bonusMoves => getCount(Reward.TH_BONUS_MOVES);

    /// <summary>Boosters that the data don't name stay as they are.</summary>
    public virtual void parse(ValueMap? data)
    {
        foreach (var name in (data ?? []).Keys) setCount(name, data!.integer(name));
    }

    public virtual int getCount(string name) => _boosters.GetValueOrDefault(name);

    public virtual void setCount(string name, int value) => _boosters[name] = value;
}
