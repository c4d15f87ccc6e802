namespace rigwell.core;

/// <summary>Something that can be shown from a record.</summary>
public interface ICacheUser
{
    string name { get; }
}
