namespace injection;

/// <summary>Adds a service to a context, such as the event dispatcher or the command map.</summary>
public interface IExtension
{
    void extend(IContext context);
}
