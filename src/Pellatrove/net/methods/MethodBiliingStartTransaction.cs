using pellatrove.misc;

namespace pellatrove.net.methods;

/// <summary>Tells that a purchase for money begins.</summary>
public class MethodBiliingStartTransaction : Method
{
    protected readonly ValueMap _transactionParams;

    /// <param name="transactionParams">The item, and where in the game the player is.</param>
    public MethodBiliingStartTransaction(ValueMap transactionParams) : base("billing.startTransaction")
    {
        _transactionParams = transactionParams;
        disableVersionCheck();
        setParams(new MethodParams());
    }

    public override void addParamsIntoDictionary(ValueMap map) => map["data"] = JsonExtension.toJson(_transactionParams);
}
