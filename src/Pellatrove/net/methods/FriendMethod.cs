using pellatrove.misc;

namespace pellatrove.net.methods;

/// <summary>A call about one friend.</summary>
public abstract class FriendMethod : Method
{
    protected FriendMethod(string method, string? network, string friend) : base(method) =>
        setParams(new MethodParams { network = network, friend = friend });

    public override void addParamsIntoDictionary(ValueMap map)
    {
        map["network"] = _params!.network;
        map["friend"] = _params.friend;
    }
}
