using pellatrove.domain.answers;
using pellatrove.misc;

namespace pellatrove.net;

/// <summary>An answer to a call: a map that holds "response", or "error" where there is none.</summary>
public static class ServerResponse
{
    /// <summary>What the caller has asked for, if that is an object.</summary>
    public static ValueMap? response(this ValueMap answer) => answer.part("response");
}
