using System.Reflection;
using System.Runtime.CompilerServices;

namespace corvant;

/// <summary>Names a method of one very object, equal for all delegates of it, whatever their type.</summary>
public readonly struct CallKey : IEquatable<CallKey>
{
    readonly object? _target;
    readonly MethodInfo _method;

    CallKey(Delegate callback)
    {
        _target = callback.Target;
        _method = callback.Method;
    }

    /// <summary>None for a static method.</summary>
    public object? Target => _target;

    public MethodInfo Method => _method;

    public static CallKey Of(Delegate callback)
    {
        ArgumentNullException.ThrowIfNull(callback);
        return new CallKey(callback);
    }

    public bool Equals(CallKey other) => ReferenceEquals(_target, other._target) && _method == other._method;

    public override bool Equals(object? other) => other is CallKey key && Equals(key);

    public override int GetHashCode() => HashCode.Combine(RuntimeHelpers.GetHashCode(_target), _method);
}
