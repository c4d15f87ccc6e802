using vantex.events;

namespace injection;

/// <inheritdoc cref="IEventCommandMap"/>
public sealed class EventCommandMap : IEventCommandMap
{
    [Injected] IEventDispatcher _bus;
    [Injected] IInjector _injector;
    readonly Dictionary<(string, Type), CommandBinding> _bindings = [];

    public void Bind(string eventType, Type command, string method = "execute", Type? eventClass = null, bool once = false,
        params Type[] guards)
    {
        Action? unbind = once ? () => Unbind(eventType, command) : null;
        var binding = new CommandBinding(_injector, command, method, eventClass, guards, unbind);
        Unbind(eventType, command);
        _bindings[(eventType, command)] = binding;
        _bus.addEventListener(eventType, binding.answer);
    }

    public void Unbind(string eventType, Type command)
    {
        if (_bindings.Remove((eventType, command), out var binding))
            _bus.removeEventListener(eventType, binding.answer);
    }

    [BeforeTeardown]
    void unbindAll()
    {
        foreach (var ((eventType, _), binding) in _bindings)
            _bus.removeEventListener(eventType, binding.answer);
        _bindings.Clear();
    }
}
