/*
 * Builds the mail.sendGift call: the constructor takes the server's time once for both the
 * parameter and the signature, and addParamsIntoDictionary later copies the stored values into the
 * request map.
 */
using pellatrove.domain;
using pellatrove.misc;
using pellatrove.net.apiconnector;

namespace pellatrove.net.methods;

/// <summary>Sends friends a gift.</summary>
public class MethodMailSendGift : Method
{
    /// <param name="friend">One or several, with commas between them.</param>
    public MethodMailSendGift(string? network, string friend, string gift, int count) : base("mail.sendGift")
    {
        var time = Repository.getInstance().timeUtil.serverTimeMs;
        // The friends are signed as one text, commas included, so the list must be sent exactly as
        // it was signed.
        setParams(new MethodParams
        {
            network = network,
            friend = friend,
            gift = gift,
            count = count,
            time = time,
            sig = SignatureUtil.make(gift, count, time, network, friend),
        });
    }

    public override void addParamsIntoDictionary(ValueMap map)
    {
        map["network"] = _params!.network;
        map["friend"] = _params.friend;
        map["gift"] = _params.gift;
        map["count"] = _params.count;
        map["time"] = _params.time;
        map["sig"] = _params.sig;
    }
}
