namespace injection;

/// <summary>How an injector serves one type.</summary>
sealed class Mapping(Injector holder, MappingKind kind, Type served, object? value, bool isSealed)
{
    object? _value = value;
    bool _building;

    /// <summary>The one object that serves, if it is there yet.</summary>
    public object? Value => _value;

    public MappingKind Kind => kind;
    public Type Served => served;
    public bool IsSealed => isSealed;

    public object Serve(Injector asked) =>
        kind == MappingKind.NewObject ? asked.instantiateUnmapped(served) : _value ?? BuildOne();

    object BuildOne()
    {
        if (_building)
            throw new InvalidOperationException($"The constructor of {served} needs the very object that it builds.");
        _building = true;
        try
        {
            // Known before it is injected, so that two objects may need each other.
            _value = holder.Build(served, []);
            holder.injectInto(_value);
            return _value;
        }
        catch
        {
            _value = null;
            throw;
        }
        finally
        {
            _building = false;
        }
    }
}
