namespace injection;

/// <summary>Binds a field of a UI class to the element at this path of its layout template.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class ElementAttribute(string path) : Attribute
{
    public string Path { get; } = path;
}
