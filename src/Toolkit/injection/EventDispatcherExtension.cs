using vantex.events;

namespace injection;

/// <summary>Gives a context a bus of its own.</summary>
public sealed class EventDispatcherExtension : IExtension
{
    public void extend(IContext context) => context.injector.MapValue<IEventDispatcher>(new EventDispatcher());
}
