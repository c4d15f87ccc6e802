using System;

namespace pellatrove;

/// <summary>An object that every level has: the type that asks for it, and the object itself or the class to build.</summary>
public class FieldComponent(Type type, object served)
{
    public Type type { get; } = type;
    public object served { get; } = served;

    public static implicit operator FieldComponent(Type type) => new(type, type);
}
