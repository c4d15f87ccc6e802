using System.Reflection;
using System.Runtime.ExceptionServices;
using System.Threading.Tasks;
using corvant;

namespace injection;

/// <inheritdoc cref="IInjector"/>
public sealed class Injector : IInjector
{
    readonly Dictionary<MappingKey, Mapping> _mappings = [];
    readonly List<object> _toTearDown = [];
    readonly List<Injector> _children = [];
    Injector? _parent;

    public IInjector? Parent
    {
        get => _parent;
        set
        {
            _parent?._children.Remove(this);
            _parent = (Injector?)value;
            _parent?._children.Add(this);
        }
    }

    public void MapOne(Type asked, Type? served = null, string name = "") =>
        Map(asked, name, new Mapping(this, MappingKind.OneObject, served ?? asked, null, false));

    public void MapNew(Type asked, Type? served = null, string name = "") =>
        Map(asked, name, new Mapping(this, MappingKind.NewObject, served ?? asked, null, false));

    public void MapValue(Type asked, object value, string name = "", bool seal = false) =>
        Map(asked, name, new Mapping(this, MappingKind.Value, value.GetType(), value, seal));

    public void Unmap(Type asked, string name = "")
    {
        RefuseIfSealed(asked, name);
        _mappings.Remove(new(asked, name));
    }

    public MappingKind KindOf(Type asked, string name = "") => Find(asked, name)?.Kind ?? MappingKind.None;

    public Type? getMappingType(Type asked) => Find(asked, "")?.Served;

    public object Get(Type asked, string name = "") =>
        Find(asked, name)?.Serve(this) ?? throw NotMapped(asked, name, "somebody asks for");

    public object instantiateUnmapped(Type type, params object[] given)
    {
        var built = Build(type, given);
        Inject(built, given);
        return built;
    }

    public void injectInto(object target) => Inject(target, []);

    public void Prepare(Type type) => ClassPlan.Of(type);

    /// <summary>Reads all public classes of a program beside its frames, so that none of these has to wait.</summary>
    public static void Expect(params Assembly[] assemblies) => Task.Run(() =>
    {
        foreach (var type in assemblies.SelectMany(static assembly => assembly.GetExportedTypes()))
        {
            if (type is { IsClass: true, IsNested: false, ContainsGenericParameters: false })
                ClassPlan.Of(type);
        }
    });

    public void TearDown()
    {
        Exception? first = null;
        TearDown(ref first);
        if (first != null)
            ExceptionDispatchInfo.Throw(first);
    }

    /// <summary>One that fails must not leave the others on the bus, so only the first failure is told, and at the end.</summary>
    void TearDown(ref Exception? first)
    {
        while (_children.Count > 0)
            _children[^1].TearDown(ref first);
        while (_toTearDown.Count > 0)
        {
            var target = _toTearDown[^1];
            _toTearDown.RemoveAt(_toTearDown.Count - 1);
            foreach (var method in ClassPlan.Of(target.GetType()).BeforeTeardown)
            {
                try
                {
                    method.Invoker.Invoke(target);
                }
                catch (Exception e)
                {
                    first ??= e;
                }
            }
        }
        CancelCallsAndTweens();
        _mappings.Clear();
        _parent?._children.Remove(this);
    }

    /// <summary>
    /// Commands are too many to be remembered, so whose call or tween it is shows in what was injected: something that is
    /// mapped here.
    /// </summary>
    void CancelCallsAndTweens()
    {
        var own = new HashSet<object>(ReferenceEqualityComparer.Instance);
        foreach (var mapping in _mappings.Values)
        {
            if (mapping.Value is { } value) own.Add(value);
        }
        TweenLite.killAllOf(isOwn);

        bool isOwn(object found) => own.Contains(found) || found is IOwned helper && isOwn(helper.Owner)
            || ClassPlan.Of(found.GetType()).Points.Any(point => point.Read(found) is { } value && own.Contains(value));
    }

    internal object Build(Type type, ReadOnlySpan<object> given)
    {
        var plan = ClassPlan.Of(type);
        var arguments = plan.Parameters.Length == 0 ? [] : new object?[plan.Parameters.Length];
        for (var i = 0; i < arguments.Length; i++)
            arguments[i] = Argument(plan.Parameters[i], given);
        return plan.Build(arguments);
    }

    void Inject(object target, ReadOnlySpan<object> given)
    {
        var plan = ClassPlan.Of(target.GetType());
        foreach (var point in plan.Points)
        {
            var value = Among(given, point.Type) ?? Find(point.Type, point.Name)?.Serve(this);
            if (value != null)
                point.Fill(target, value);
            else if (!point.IsOptional)
                throw NotMapped(point.Type, point.Name, $"{point.Label} needs");
        }
        if (plan.BeforeTeardown.Length > 0)
            _toTearDown.Add(target);
        foreach (var method in plan.AfterInjection)
            method.Invoker.Invoke(target);
    }

    object? Argument(ParameterInfo parameter, ReadOnlySpan<object> given)
    {
        var type = parameter.ParameterType;
        if (Among(given, type) is { } value)
            return value;
        if (parameter.HasDefaultValue)
            return parameter.DefaultValue;
        return Find(type, "")?.Serve(this)
            ?? throw NotMapped(type, "", $"the constructor of {parameter.Member.DeclaringType} needs");
    }

    static object? Among(ReadOnlySpan<object> given, Type type)
    {
        foreach (var value in given)
        {
            if (type.IsInstanceOfType(value))
                return value;
        }
        return null;
    }

    Mapping? Find(Type asked, string name) =>
        _mappings.TryGetValue(new(asked, name), out var mapping) ? mapping : _parent?.Find(asked, name);

    void Map(Type asked, string name, Mapping mapping)
    {
        RefuseIfSealed(asked, name);
        _mappings[new(asked, name)] = mapping;
    }

    void RefuseIfSealed(Type asked, string name)
    {
        if (_mappings.TryGetValue(new(asked, name), out var old) && old.IsSealed)
            throw new InvalidOperationException($"The mapping of {asked} is sealed.");
    }

    static InvalidOperationException NotMapped(Type asked, string name, string who) =>
        new($"Nothing is mapped for {asked}{(name == "" ? "" : $" named \"{name}\"")}, which {who}.");
}
