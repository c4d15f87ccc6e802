using System.Reflection;
using Platform;
using vantex.events;

namespace injection;

/// <summary>Answers the events of one type with one command.</summary>
sealed class CommandBinding(IInjector injector, Type command, string method, Type? eventClass, Type[] guards, Action? unbind)
{
    const BindingFlags ANY = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

    readonly MethodInvoker _run = MethodInvoker.Create(command.GetMethod(method, ANY, Type.EmptyTypes)
        ?? throw new MissingMethodException(command.FullName, method));

    public void answer(Event @event)
    {
        if (eventClass?.IsInstanceOfType(@event) == false || !isApproved(@event))
            return;
        unbind?.Invoke();
        var place = FrameTimes.Enter(command);
        _run.Invoke(injector.instantiateUnmapped(command, @event));
        FrameTimes.Leave(place);
    }

    bool isApproved(Event @event)
    {
        foreach (var guard in guards)
        {
            if (!((IGuard)injector.instantiateUnmapped(guard, @event)).approve())
                return false;
        }
        return true;
    }
}
