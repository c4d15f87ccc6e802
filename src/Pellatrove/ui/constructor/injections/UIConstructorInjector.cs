using System.Reflection;
using injection;
using pellatrove.ui.constructor.elements;
using quorlin.display;
using quorlin.text;

namespace pellatrove.ui.constructor.injections;

/// <summary>Knows which fields of a UI class, and of the UI classes in it, get which elements of a template.</summary>
public class UIConstructorInjector
{
    /// <summary>The owner of the fields of the object that is built itself.</summary>
    public const string ROOT_INJECTION_OBJECT = "rootUI";

    const BindingFlags OWN = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    static readonly Dictionary<Type, UIConstructorInjector> CACHE = [];

    static readonly HashSet<Type> _defaultClasses =
        [typeof(Sprite), typeof(DisplayObjectContainer), typeof(DisplayObject), typeof(TextField), typeof(UIButton)];

    /// <summary>By the element's path, then by that of the object whose field it is.</summary>
    protected readonly Dictionary<string, Dictionary<string, UIConstructorInjectionPoint>> _injectionPoint = [];

    protected readonly Dictionary<string, string> _overridePaths = [];

    public UIConstructorInjector(Type uiClass) => analizeInjections(uiClass, ROOT_INJECTION_OBJECT);

    public static UIConstructorInjector getInjector(Type uiClass)
    {
        if (!CACHE.TryGetValue(uiClass, out var injector)) CACHE[uiClass] = injector = new UIConstructorInjector(uiClass);
        return injector;
    }

    /// <summary>A class comes before its base: where both move the same path, or want the same element, its own word counts.</summary>
    public virtual void analizeInjections(Type uiClass, string parentPath)
    {
        var prefix = parentPath == ROOT_INJECTION_OBJECT ? "" : parentPath + ".";
        for (var type = uiClass; type != null && type != typeof(object); type = type.BaseType)
        {
            foreach (var moved in type.GetCustomAttributes<ElementMovedAttribute>(inherit: false))
                _overridePaths.TryAdd(moved.From, moved.To);
            foreach (var field in type.GetFields(OWN))
                if (field.GetCustomAttribute<ElementAttribute>() is { } element)
                    addPoint(prefix + getCorrectPath(element.Path), parentPath, field);
        }
    }

    /// <summary>The fields that get an element, by their owners; none when nobody wants it.</summary>
    public virtual Dictionary<string, UIConstructorInjectionPoint>? getInjections(string? path) =>
        path == null ? null : _injectionPoint.GetValueOrDefault(path);

    /// <summary>What to create for an element; none for a plain one.</summary>
    public virtual Type? getInjectionClass(string? path) =>
        getInjections(path)?.Values.Select(static point => point.customClass).FirstOrDefault(static type => type != null);

    public virtual void clear() { }

    /// <summary>The path that subclasses use in this one's place.</summary>
    public virtual string getCorrectPath(string path)
    {
        if (_overridePaths.TryGetValue(path, out var moved)) return moved;

        foreach (var (from, to) in _overridePaths)
            if (path.StartsWith(from + ".", StringComparison.Ordinal)) return to + path[from.Length..];
        return path;
    }

    void addPoint(string path, string owner, FieldInfo field)
    {
        var customClass = _defaultClasses.Contains(field.FieldType) ? null : field.FieldType;
        if (customClass != null) analizeInjections(customClass, path);
        if (!_injectionPoint.TryGetValue(path, out var points)) _injectionPoint[path] = points = [];
        points.TryAdd(owner, new UIConstructorInjectionPoint(field, customClass));
    }
}
