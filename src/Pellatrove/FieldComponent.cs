using System;

namespace pellatrove;

/// <summary>An object that every level has: the type that asks for it, and the object itself or the class to build.</summary>
public class FieldComponent(Type type, object served)
{
    public Type type { get; } = type;
    public object served { get; } = served;

    /// <summary>The part that the object plays for those who don't know its class.</summary>
    public Type? role { get; private init; }

    public static FieldComponent of<T, TRole>() where T : TRole => new(typeof(T), typeof(T)) { role = typeof(TRole) };

    /// <summary>An object that does more than those who ask for it know.</summary>
    public static FieldComponent of<T, TServed, TRole>() where TServed : T, TRole =>
        new(typeof(T), typeof(TServed)) { role = typeof(TRole) };

    public static implicit operator FieldComponent(Type type) => new(type, type);
}
