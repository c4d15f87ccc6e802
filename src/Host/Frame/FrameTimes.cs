using System.Diagnostics;
using System.Reflection;

namespace Platform;

/// <summary>Finds out who makes a frame slow: how long everybody has worked himself, without those whom he called.</summary>
public static class FrameTimes
{
    const int Named = 5;

    /// <summary>In milliseconds. Whoever took less made nothing slow.</summary>
    const double Shortest = 0.1;

    static readonly Dictionary<object, long> _own = [];
    static readonly Stack<object> _running = new();
    static long _mark;

    /// <summary>Off, nothing is measured, and that costs nothing.</summary>
    public static bool On
    {
        get;
        set
        {
            field = value;
            _own.Clear();
            _running.Clear();
        }
    }

    /// <summary>From now on the time is his.</summary>
    /// <param name="who">A method as a delegate, a type, a word, or any object in the place of its type.</param>
    /// <returns>What <see cref="Leave"/> wants to know.</returns>
    public static int Enter(object who) => On ? Begin(who) : 0;

    /// <summary>The time belongs to the caller again. Whoever was left by an exception on the way ends with him.</summary>
    public static void Leave(int place)
    {
        if (On) End(place);
    }

    /// <summary>Names those who took the longest since the last call, and begins anew.</summary>
    /// <returns>The milliseconds of all, and of the first few.</returns>
    public static (double Total, string First) Take()
    {
        Charge();
        var first = _own.OrderByDescending(static one => one.Value).Take(Named).TakeWhile(static one => Milliseconds(one.Value) >= Shortest)
            .Select(static one => FormattableString.Invariant($"{NameOf(one.Key)} {Milliseconds(one.Value):0.0}"));
        var taken = (Milliseconds(_own.Values.Sum()), string.Join(", ", first));
        _own.Clear();
        return taken;
    }

    static int Begin(object who)
    {
        Charge();
        _running.Push(who switch
        {
            FrameCall { Action: { } action } => action.Method,
            Delegate method => method.Method,
            MemberInfo or string => who,
            _ => who.GetType(),
        });
        return _running.Count - 1;
    }

    static void End(int place)
    {
        Charge();
        while (_running.Count > place) _running.Pop();
    }

    static void Charge()
    {
        var now = Stopwatch.GetTimestamp();
        if (_running.TryPeek(out var who)) _own[who] = _own.GetValueOrDefault(who) + now - _mark;
        _mark = now;
    }

    static double Milliseconds(long ticks) => ticks * 1e3 / Stopwatch.Frequency;

    /// <summary>A lambda has the name of the method in which it stands.</summary>
    static string NameOf(object who)
    {
        if (who is not MethodInfo method) return who is Type type ? type.Name : (string)who;

        var owner = method.DeclaringType!;
        while (owner.Name[0] == '<' && owner.DeclaringType != null) owner = owner.DeclaringType;
        return $"{owner.Name}.{(method.Name[0] == '<' ? method.Name[1..method.Name.IndexOf('>')] : method.Name)}";
    }
}
