/*
 * Builds the shop.buyOffer call: the offer's id goes into _params and from there into the request
 * map.
 */
using pellatrove.misc;

namespace pellatrove.net.methods;

/// <summary>Buys an offer of the shop.</summary>
public class MethodShopBuyOffer : Method
{
    public MethodShopBuyOffer(int offerId) : base("shop.buyOffer") => setParams(new MethodParams { offerId = offerId });

    public override void addParamsIntoDictionary(ValueMap map) => map["offerId"] = _params!.offerId;
}
