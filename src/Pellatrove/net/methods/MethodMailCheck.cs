/*
 * Builds the mail.check call, which the caller may let wait through delayed. Offline it skips the
 * request and answers with an empty list instead of null.
 */
using System.Collections.Generic;
using pellatrove.misc;

namespace pellatrove.net.methods;

/// <summary>Asks for new mail. Offline there is none.</summary>
public class MethodMailCheck : Method
{
    public MethodMailCheck(bool delayed) : base("mail.check")
    {
        _maxTries = MULTI_TRIES;
        _delayed = delayed;
    }

    public override bool updateLocalData => false;

    public override ValueMap? emulateServerResponse()
    {
        if (isOnline()) return null;
        skipRequest();
        return makeResponse(new List<object?>());
    }
}
