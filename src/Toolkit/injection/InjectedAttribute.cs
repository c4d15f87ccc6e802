namespace injection;

/// <summary>Marks a field or property that the injector fills, by its type and, where given, by the mapping's name.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class InjectedAttribute(string name = "") : Attribute
{
    public string Name { get; } = name;

    /// <summary>The field stays as it is when nothing is mapped for it; otherwise that is an error.</summary>
    public bool Optional { get; set; }
}
