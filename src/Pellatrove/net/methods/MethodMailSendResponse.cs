/*
 * Keeps the network, letter and friend of a mail.sendResponse call in a MethodParams from the
 * constructor on, and copies them into the map when the request is filled.
 */
using pellatrove.misc;

namespace pellatrove.net.methods;

/// <summary>Gives a friend what a letter asks for.</summary>
public class MethodMailSendResponse : Method
{
    public MethodMailSendResponse(string? network, int mailId, string friendDbId) : base("mail.sendResponse") =>
        setParams(new MethodParams { network = network, mailId = mailId, friendDb = friendDbId });

    public override void addParamsIntoDictionary(ValueMap map)
    {
        map["network"] = _params!.network;
        map["mailId"] = _params.mailId;
        // The friendDb parameter goes out under the key friendDbId.
        map["friendDbId"] = _params.friendDb;
    }
}
