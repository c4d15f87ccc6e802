using System.Reflection;
using vantex.events;

namespace injection;

/// <summary>A field or property that the injector fills.</summary>
sealed class InjectionPoint
{
    readonly FieldInfo? _field;
    readonly MethodInvoker? _setter;

    public InjectionPoint(MemberInfo member, InjectedAttribute mark)
    {
        var property = member as PropertyInfo;
        _field = member as FieldInfo;
        if (property != null)
            _setter = MethodInvoker.Create(property.GetSetMethod(nonPublic: true)!);
        Type = property?.PropertyType ?? _field!.FieldType;
        Name = mark.Name;
        IsOptional = mark.Optional || Type.IsAssignableTo(typeof(Event));
        Label = $"{member.DeclaringType!.Name}.{member.Name}";
    }

    public Type Type { get; }
    public string Name { get; }
    public string Label { get; }

    /// <summary>Also true for events: some travel as a plain <see cref="Event"/>, which fits no subclass.</summary>
    public bool IsOptional { get; }

    /// <summary>What a field holds; properties aren't asked.</summary>
    public object? Read(object target) => _field?.GetValue(target);

    public void Fill(object target, object value)
    {
        if (_field != null)
            _field.SetValue(target, value);
        else
            _setter!.Invoke(target, value);
    }
}
