namespace injection;

/// <inheritdoc cref="IContext"/>
public class Context : IContext
{
    public Context()
    {
        var own = new Injector();
        injector = own;
        own.MapValue<IContext>(this);
        own.MapValue<IInjector>(own);
        own.MapValue(own);
    }

    public IInjector injector { get; }

    public void AddChild(IContext child) => child.injector.Parent = injector;

    public void Install(IExtension extension) => extension.extend(this);

    public void Initialise()
    {
    }

    public void Destroy() => injector.TearDown();
}
