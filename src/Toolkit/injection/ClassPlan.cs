using System.Collections.Concurrent;
using System.Reflection;

namespace injection;

/// <summary>What the injector knows of a class, read once: how to build it, what to fill, which methods to call.</summary>
sealed class ClassPlan
{
    const BindingFlags OWN = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    static readonly ConcurrentDictionary<Type, ClassPlan> _plans = [];

    readonly ConstructorInvoker? _constructor;

    ClassPlan(Type type)
    {
        Type = type;
        var constructor = type.IsAbstract ? null : type.GetConstructors(OWN).MinBy(static c => c.GetParameters().Length);
        if (constructor != null)
        {
            _constructor = ConstructorInvoker.Create(constructor);
            Parameters = constructor.GetParameters();
        }

        var parent = type.BaseType is { } parentType && parentType != typeof(object) ? Of(parentType) : null;
        Points = [.. parent?.Points ?? [], .. PointsOf(type)];
        AfterInjection = MethodsWith<AfterInjectionAttribute>(type, parent?.AfterInjection);
        BeforeTeardown = MethodsWith<BeforeTeardownAttribute>(type, parent?.BeforeTeardown);
    }

    public Type Type { get; }
    public ParameterInfo[] Parameters { get; } = [];

    /// <summary>The base class's first, as the methods.</summary>
    public InjectionPoint[] Points { get; }

    public MarkedMethod[] AfterInjection { get; }
    public MarkedMethod[] BeforeTeardown { get; }

    /// <summary>May be called on any thread.</summary>
    public static ClassPlan Of(Type type) => _plans.GetOrAdd(type, static type => new ClassPlan(type));

    public object Build(Span<object?> arguments)
    {
        if (_constructor == null)
            throw new InvalidOperationException($"{Type} can't be built: it is abstract or an interface.");
        return _constructor.Invoke(arguments);
    }

    static IEnumerable<InjectionPoint> PointsOf(Type type)
    {
        foreach (var member in type.GetMembers(OWN))
        {
            if (member is FieldInfo or PropertyInfo && member.GetCustomAttribute<InjectedAttribute>() is { } mark)
                yield return new InjectionPoint(member, mark);
        }
    }

    /// <summary>A method that a subclass overrides is called once, in the place of the first that bears the mark.</summary>
    static MarkedMethod[] MethodsWith<T>(Type type, MarkedMethod[]? inherited) where T : Attribute =>
        [.. (inherited ?? []).Concat(type.GetMethods(OWN)
            .Where(static method => method.IsDefined(typeof(T), inherit: false))
            .Select(static method => new MarkedMethod(method.GetBaseDefinition(), MethodInvoker.Create(method))))
            .DistinctBy(static method => method.Definition)];
}
