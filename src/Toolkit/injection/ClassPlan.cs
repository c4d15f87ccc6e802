using System;
using System.Collections.Generic;
using System.Linq;
using System.Reflection;

namespace injection;

/// <summary>What the injector knows of a class, read once: how to build it, what to fill, which methods to call.</summary>
sealed class ClassPlan
{
    const BindingFlags OWN = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    static readonly Dictionary<Type, ClassPlan> _plans = [];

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

        var family = new List<Type>();
        for (var each = type; each != null && each != typeof(object); each = each.BaseType)
            family.Insert(0, each);
        Points = [.. family.SelectMany(PointsOf)];
        AfterInjection = MethodsWith<AfterInjectionAttribute>(family);
        BeforeTeardown = MethodsWith<BeforeTeardownAttribute>(family);
    }

    public Type Type { get; }
    public ParameterInfo[] Parameters { get; } = [];

    /// <summary>The base class's first, as the methods.</summary>
    public InjectionPoint[] Points { get; }

    public MethodInvoker[] AfterInjection { get; }
    public MethodInvoker[] BeforeTeardown { get; }

    public static ClassPlan Of(Type type)
    {
        if (!_plans.TryGetValue(type, out var plan))
            _plans[type] = plan = new ClassPlan(type);
        return plan;
    }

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
    static MethodInvoker[] MethodsWith<T>(List<Type> family) where T : Attribute =>
        [.. family.SelectMany(static type => type.GetMethods(OWN))
            .Where(static method => method.IsDefined(typeof(T), inherit: false))
            .DistinctBy(static method => method.GetBaseDefinition())
            .Select(MethodInvoker.Create)];
}
