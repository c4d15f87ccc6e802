/*
 * Builds the billing.getMobileShopData call: the constructor keeps its five arguments in
 * MethodParams, and addParamsIntoDictionary later copies them into the request map under the same
 * names.
 */
using pellatrove.misc;

namespace pellatrove.net.methods;

/// <summary>Asks what can be paid for by phone.</summary>
public class MethodBillingGetMobileShopData : Method
{
    public MethodBillingGetMobileShopData(string? network, bool sale, string currency, int testAB, int profileType) : base("billing.getMobileShopData")
    {
        // In a batch this is only an upper bound, because MethodCommands takes the smallest limit
        // among its children.
        _maxTries = MULTI_TRIES;
        setParams(new MethodParams { network = network, sale = sale, currency = currency, testAB = testAB, profileType = profileType });
    }

    public override void addParamsIntoDictionary(ValueMap map)
    {
        map["network"] = _params!.network;
        map["sale"] = _params.sale;
        map["currency"] = _params.currency;
        map["testAB"] = _params.testAB;
        map["profileType"] = _params.profileType;
    }
}
