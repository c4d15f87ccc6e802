/*
 * Builds the friends.createInvite call: the constructor stamps it with the server's time, signs it
 * and keeps everything in MethodParams, from which addParamsIntoDictionary fills the request map.
 */
using pellatrove.domain;
using pellatrove.misc;
using pellatrove.net.apiconnector;

namespace pellatrove.net.methods;

/// <summary>Takes the reward for having invited a friend.</summary>
public class MethodBonusFriendInvite : Method
{
    public MethodBonusFriendInvite(string booster, string? network, string friend, int count) : base("friends.createInvite")
    {
        // Read once, so that the time sent and the time inside the signature are the same number.
        var time = Repository.getInstance().timeUtil.serverTimeMs;
        setParams(new MethodParams
        {
            booster = booster,
            count = count,
            network = network,
            friend = friend,
            time = time,
            sig = SignatureUtil.make(booster, time, network, friend),
        });
    }

    public override void addParamsIntoDictionary(ValueMap map)
    {
        map["booster"] = _params!.booster;
        map["count"] = _params.count;
        map["network"] = _params.network;
        map["friend"] = _params.friend;
        map["time"] = _params.time;
        map["sig"] = _params.sig;
    }
}
