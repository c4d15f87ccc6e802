using pellatrove.domain;
using pellatrove.misc;
using pellatrove.net.apiconnector;

namespace pellatrove.net.methods;

/// <summary>Asks friends for a gift.</summary>
public class MethodMailSendRequest : Method
{
    /// <param name="friend">One or several, with commas between them.</param>
    /// <param name="locationId">The location that the gift opens, 0 for other gifts.</param>
    public MethodMailSendRequest(string? network, string friend, string gift, int locationId) : base("mail.sendRequest")
    {
        var time = Repository.getInstance().timeUtil.serverTimeMs;
        setParams(new MethodParams
        {
            network = network,
            friend = friend,
            gift = gift,
            time = time,
            locationId = locationId,
            sig = SignatureUtil.make(gift, time, network, friend),
        });
    }

    public override void addParamsIntoDictionary(ValueMap map)
    {
        map["network"] = _params!.network;
        map["friend"] = _params.friend;
        map["gift"] = _params.gift;
        map["time"] = _params.time;
        map["locationId"] = _params.locationId;
        map["sig"] = _params.sig;
    }
}
