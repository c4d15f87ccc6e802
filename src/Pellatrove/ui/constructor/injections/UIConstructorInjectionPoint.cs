using System.Reflection;

namespace pellatrove.ui.constructor.injections;

/// <summary>A field that waits for an element of the template.</summary>
/// <param name="customClass">What to create for the element; none when a plain one will do.</param>
public record UIConstructorInjectionPoint(FieldInfo field, Type? customClass);
