namespace injection;

/// <summary>An injector with its extensions; a child's injector falls back to its parent's.</summary>
public interface IContext
{
    IInjector injector { get; }

    void AddChild(IContext child);

    /// <summary>Lets the extension extend this context at once.</summary>
    void Install(IExtension extension);

    void Initialise();

    /// <summary>Destroys the children, tears the injector down and leaves the parent; a second call does nothing.</summary>
    void Destroy();
}
