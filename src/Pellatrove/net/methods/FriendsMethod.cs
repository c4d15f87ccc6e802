using System.Collections.Generic;
using pellatrove.misc;

namespace pellatrove.net.methods;

/// <summary>A question about several friends.</summary>
public abstract class FriendsMethod : Method
{
    protected FriendsMethod(string method, string? network, List<string> friends) : base(method) =>
        setParams(new MethodParams { network = network, friends = string.Join(',', friends) });

    public override void addParamsIntoDictionary(ValueMap map)
    {
        map["network"] = _params!.network;
        map["friends"] = _params.friends;
    }

    /// <summary>The answer when nothing can be found out.</summary>
    protected ValueMap nobody() => makeResponse(new ValueMap { ["friends"] = new List<object?>() });
}
