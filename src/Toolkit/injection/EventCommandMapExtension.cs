namespace injection;

/// <summary>Gives a context commands; they listen on the bus that is mapped when somebody first asks for the map.</summary>
public sealed class EventCommandMapExtension : IExtension
{
    public void extend(IContext context) => context.injector.MapOne<IEventCommandMap, EventCommandMap>();
}
