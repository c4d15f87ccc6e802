using pellatrove.misc;

namespace pellatrove.net.methods;

/// <summary>Buys an item of a special offer for coins.</summary>
public class MethodBillingBuyActionItem : Method
{
    public MethodBillingBuyActionItem(string item, int price, string place, float goal, int level, int attempt) : base("billing.buyActionItem") =>
        setParams(new MethodParams { item = item, price = price, place = place, goal = goal, level = level, attempt = attempt });

    public override void addParamsIntoDictionary(ValueMap map)
    {
        map["item"] = _params!.item;
        map["price"] = _params.price;
        map["place"] = _params.place;
        map["goal"] = _params.goal;
        map["level"] = _params.level;
        map["attempt"] = _params.attempt;
    }
}
