using pellatrove.domain.answers;
using pellatrove.misc;

namespace pellatrove.domain;

/// <summary>A prize of the lottery.</summary>
public class LotteryData : IParse
{
    /// <summary>The beginnings of the shop's names for a draw, by the kind of the lottery.</summary>
    public static readonly List<string> ORDERS = ["s_weekly_", "s_daily_", "s_fast_"];

    public virtual int slot { get; private set; }
    public virtual string? item { get; private set; }
    public virtual int count { get; private set; }

    public static string getOrderItem(int id) => ORDERS[id] + "1";

    public virtual void parse(ValueMap? data)
    {
        if (data == null) return;
        slot = data.integer("slot");
        item = data.text("item");
        count = data.integer("count");
    }
}
