using pellatrove.misc;

namespace pellatrove.net.methods;

/// <summary>Makes the connector send the batch that waits. It isn't sent itself.</summary>
public class MethodFlush() : Method("flush")
{
    public override ValueMap? emulateServerResponse()
    {
        if (!isOnline()) skipRequest();
        return null;
    }
}
