/*
 * Builds the mail.take call: the constructor stores the letter and its sender in _params, which
 * addParamsIntoDictionary later copies into the request map.
 */
using pellatrove.misc;

namespace pellatrove.net.methods;

/// <summary>Takes the gift that came with a letter.</summary>
public class MethodMailTake : Method
{
    public MethodMailTake(int mailId, string? friendId, string friendDbId) : base("mail.take") =>
        setParams(new MethodParams { mailId = mailId, friend = friendId, friendDb = friendDbId });

    public override void addParamsIntoDictionary(ValueMap map)
    {
        map["mailId"] = _params!.mailId;
        // A null friendId still puts its key into the map.
        map["friendId"] = _params.friend;
        map["friendDbId"] = _params.friendDb;
    }
}
