namespace injection;

/// <summary>Works for another object. Its delayed calls and tweens end when those of that object do.</summary>
public interface IOwned
{
    object Owner { get; }
}
