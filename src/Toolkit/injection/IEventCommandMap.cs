namespace injection;

/// <summary>Binds types of bus events to commands that answer them.</summary>
public interface IEventCommandMap
{
    /// <summary>
    /// Makes, injects and runs a new command for each event of a type. <paramref name="eventClass"/> limits the binding to
    /// events of that class; <paramref name="once"/> undoes it before its first command runs. Binding a
    /// command to the same type again replaces the binding.
    /// </summary>
    void Bind(string eventType, Type command, string method = "execute", Type? eventClass = null, bool once = false,
        params Type[] guards);

    void Unbind(string eventType, Type command);
}
