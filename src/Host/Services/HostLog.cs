namespace Platform;

/// <summary>Tells the subscribers of each message; its two forms differ in where the text is kept.</summary>
public abstract class HostLog : IHostLog
{
    bool _telling;

    public event Action<string, string, LogKind>? Written;

    public void Write(LogKind kind, string message, string stack = "")
    {
        Keep(kind, message, stack);
        if (_telling)
            return;
        _telling = true;
        try
        {
            Written?.Invoke(message, stack, kind);
        }
        catch (Exception e)
        {
            Keep(LogKind.Exception, e.Message, e.StackTrace ?? "");
        }
        finally
        {
            _telling = false;
        }
    }

    protected abstract void Keep(LogKind kind, string message, string stack);
}
