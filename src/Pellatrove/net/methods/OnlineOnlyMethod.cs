using pellatrove.misc;

namespace pellatrove.net.methods;

/// <summary>News for the server that are worth nothing later: offline they are dropped.</summary>
public abstract class OnlineOnlyMethod : Method
{
    protected OnlineOnlyMethod(string method) : base(method) => _delayed = true;

    public override ValueMap? emulateServerResponse()
    {
        if (!isOnline()) skipRequest();
        return null;
    }
}
