namespace pellatrove;

/// <summary>An object that every level has: the type that asks for it, and what serves it.</summary>
/// <param name="whatDo"><see cref="FieldBuilder.MAP"/> or <see cref="FieldBuilder.MAP_INJECT"/>.</param>
public record FieldComponent(Type type, string whatDo, object value)
{
    /// <summary>The part that the object plays for those who don't know its class.</summary>
    public Type? role { get; private init; }

    public static FieldComponent of<T, TRole>() where T : TRole => of<T, T, TRole>();

    /// <summary>An object that does more than those who ask for it know.</summary>
    public static FieldComponent of<T, TServed, TRole>() where TServed : T, TRole =>
        new(typeof(T), FieldBuilder.MAP_INJECT, typeof(TServed)) { role = typeof(TRole) };

    public static implicit operator FieldComponent(Type type) => new(type, FieldBuilder.MAP_INJECT, type);
}
