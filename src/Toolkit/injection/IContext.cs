namespace injection;

/// <summary>An injector with its extensions; a child's injector falls back to its parent's.</summary>
public interface IContext
{
    IInjector injector { get; }

    void AddChild(IContext child);

    /// <summary>Lets the extension extend this context at once.</summary>
    void Install(IExtension extension);

    /// <summary>Called once everything is installed.</summary>
    void Initialise();

    /// <summary>Tears the injector down and with it those of all children; a second call does nothing.</summary>
    void Destroy();
}
