using pellatrove.domain;
using pellatrove.misc;
using pellatrove.net.apiconnector;

namespace pellatrove.net.methods;

/// <summary>Asks for new mail. Offline there is none.</summary>
public class MethodMailCheck(bool delayed) : Method("mail.check", maxTries: MULTI_TRIES, delayed: delayed)
{
    public override bool updateLocalData => false;

    public override ValueMap? emulateServerResponse()
    {
        if (isOnline()) return null;
        skipRequest();
        return makeResponse(new List<object?>());
    }
}

/// <summary>Takes the gift that came with a letter.</summary>
public class MethodMailTake(int mailId, string? friendId, string friendDbId)
    : Method("mail.take", new MethodParams { mailId = mailId, friend = friendId, friendDb = friendDbId })
{
    public override void addParamsIntoDictionary(ValueMap map)
    {
        map["mailId"] = _params!.mailId;
        map["friendId"] = _params.friend;
        map["friendDbId"] = _params.friendDb;
    }
}

/// <summary>Throws a letter away.</summary>
public class MethodMailRemove(int mailId) : PlainMethod("mail.remove", new MethodParams { mailId = mailId });

/// <summary>Sends friends a gift.</summary>
public class MethodMailSendGift : PlainMethod
{
    /// <param name="friend">One or several, with commas between them.</param>
    public MethodMailSendGift(string? network, string friend, string gift, int count) : base("mail.sendGift")
    {
        var time = Repository.getInstance().timeUtil.serverTimeMs;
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
}

/// <summary>Asks friends for a gift.</summary>
public class MethodMailSendRequest : PlainMethod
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
}

/// <summary>Gives a friend what a letter asks for.</summary>
public class MethodMailSendResponse(string? network, int mailId, string friendDbId)
    : Method("mail.sendResponse", new MethodParams { network = network, mailId = mailId, friendDb = friendDbId })
{
    public override void addParamsIntoDictionary(ValueMap map)
    {
        map["network"] = _params!.network;
        map["mailId"] = _params.mailId;
        map["friendDbId"] = _params.friendDb;
    }
}
