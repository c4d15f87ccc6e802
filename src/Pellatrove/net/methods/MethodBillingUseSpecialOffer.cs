/*
 * Builds the billing.useSpecialOffer call, whose only own parameter, the item, waits in
 * MethodParams until the request map is filled.
 */
using pellatrove.misc;

namespace pellatrove.net.methods;

/// <summary>Takes a special offer that costs nothing.</summary>
public class MethodBillingUseSpecialOffer : Method
{
    public MethodBillingUseSpecialOffer(string item) : base("billing.useSpecialOffer") => setParams(new MethodParams { item = item });

    public override void addParamsIntoDictionary(ValueMap map) => map["item"] = _params!.item;
}
