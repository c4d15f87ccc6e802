namespace injection;

/// <summary>Lets a UI class use another path where its own fields or those of its base classes name this one.</summary>
[AttributeUsage(AttributeTargets.Class, AllowMultiple = true, Inherited = false)]
public sealed class ElementMovedAttribute(string from, string to) : Attribute
{
    public string From { get; } = from;
    public string To { get; } = to;
}
