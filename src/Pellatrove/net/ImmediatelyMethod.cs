namespace pellatrove.net;

/// <summary>A call that may go out at once, past all others.</summary>
public abstract class ImmediatelyMethod(string method) : Method(method)
{
    /// <summary>The server has it, whichever way it went.</summary>
    public virtual void onImmediatelySent() { }

    /// <summary>The connector clears the handlers of every call that the server has answered.</summary>
    public override void clearOnNetworkErrorHandlers()
    {
        base.clearOnNetworkErrorHandlers();
        onImmediatelySent();
    }
}
