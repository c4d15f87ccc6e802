using pellatrove.domain;
using pellatrove.misc;
using pellatrove.net.apiconnector;

namespace pellatrove.net.methods;

/// <summary>Buys an item of the shop for coins.</summary>
public class MethodBillingBuyItem : LocalPurchaseMethod
{
    readonly string _goal;

    /// <param name="place">The screen on which the player is; what follows says how far in which level.</param>
    public MethodBillingBuyItem(string item, string place, float goal, int level, int attempt) : base("billing.buyItem", item)
    {
        _goal = TextForm.of(goal);
        var time = Repository.getInstance().timeUtil.serverTimeMs;
        setParams(new MethodParams
        {
            item = item,
            place = place,
            goal = goal,
            level = level,
            attempt = attempt,
            time = time,
            sig = SignatureUtil.make(item, place, _goal, level, attempt, time),
        });
    }

    public override void addParamsIntoDictionary(ValueMap map)
    {
        map["item"] = _params!.item;
        map["place"] = _params.place;
        map["goal"] = _goal;
        map["level"] = _params.level;
        map["attempt"] = _params.attempt;
        map["time"] = _params.time;
        map["sig"] = _params.sig;
    }
}
