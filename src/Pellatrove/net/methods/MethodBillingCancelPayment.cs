using pellatrove.misc;

namespace pellatrove.net.methods;

/// <summary>Tells that a purchase for money has come to nothing.</summary>
public class MethodBillingCancelPayment() : Method("billing.cancelPayment")
{
    public override void addVersionParamsIntoDictionary(ValueMap map) { }
}
