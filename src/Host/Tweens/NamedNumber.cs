using System.Reflection;
using System.Reflection.Emit;

namespace Platform;

/// <summary>A public number of a class (float, double or int, property or field), read and written by name.</summary>
sealed class NamedNumber
{
    static readonly Dictionary<(Type, string), NamedNumber?> _known = [];

    public readonly Type Type;
    public readonly Func<object, double> Read;
    public readonly Action<object, double> Write;

    NamedNumber(MemberInfo member)
    {
        Type = member is PropertyInfo property ? property.PropertyType : ((FieldInfo)member).FieldType;
        Read = MakeReader(member);
        Write = MakeWriter(member, Type);
    }

    // Compiling expression trees instead would hold up the frame that needs the first.

    static Func<object, double> MakeReader(MemberInfo member)
    {
        var method = new DynamicMethod("", typeof(double), [typeof(object)], typeof(NamedNumber).Module, skipVisibility: true);
        var code = method.GetILGenerator();
        code.Emit(OpCodes.Ldarg_0);
        code.Emit(OpCodes.Castclass, member.DeclaringType!);
        if (member is PropertyInfo property)
            code.Emit(OpCodes.Callvirt, property.GetMethod!);
        else
            code.Emit(OpCodes.Ldfld, (FieldInfo)member);
        code.Emit(OpCodes.Conv_R8);
        code.Emit(OpCodes.Ret);
        return method.CreateDelegate<Func<object, double>>();
    }

    static Action<object, double> MakeWriter(MemberInfo member, Type type)
    {
        var method = new DynamicMethod("", null, [typeof(object), typeof(double)], typeof(NamedNumber).Module, skipVisibility: true);
        var code = method.GetILGenerator();
        code.Emit(OpCodes.Ldarg_0);
        code.Emit(OpCodes.Castclass, member.DeclaringType!);
        code.Emit(OpCodes.Ldarg_1);
        if (type == typeof(int))
            code.Emit(OpCodes.Call, typeof(Math).GetMethod(nameof(Math.Round), [typeof(double)])!);
        if (type != typeof(double))
            code.Emit(type == typeof(int) ? OpCodes.Conv_I4 : OpCodes.Conv_R4);
        if (member is PropertyInfo property)
            code.Emit(OpCodes.Callvirt, property.SetMethod!);
        else
            code.Emit(OpCodes.Stfld, (FieldInfo)member);
        code.Emit(OpCodes.Ret);
        return method.CreateDelegate<Action<object, double>>();
    }

    /// <summary>Null when the class has no such number that can be read and written.</summary>
    public static NamedNumber? Of(Type type, string name)
    {
        if (!_known.TryGetValue((type, name), out var number))
            _known[(type, name)] = number = Find(type, name);
        return number;
    }

    static NamedNumber? Find(Type type, string name)
    {
        MemberInfo? member = FindProperty(type, name) is { } property ? property
            : type.GetField(name) is { IsInitOnly: false, IsLiteral: false } field && IsNumber(field.FieldType) ? field
            : null;
        if (member == null)
            return null;
        // All subclasses share the number of the class that declares it.
        return member.DeclaringType == type ? new NamedNumber(member) : Of(member.DeclaringType!, name);
    }

    /// <summary>A class that overrides only one half hides the other; the class below it has both, and calls reach the override.</summary>
    static PropertyInfo? FindProperty(Type? type, string name)
    {
        while (type?.GetProperty(name) is { } property)
        {
            if (IsOpen(property))
                return property;
            type = property.DeclaringType!.BaseType;
        }
        return null;
    }

    static bool IsOpen(PropertyInfo property) =>
        IsNumber(property.PropertyType) && property.GetMethod is { IsPublic: true } && property.SetMethod is { IsPublic: true };

    static bool IsNumber(Type type) => type == typeof(float) || type == typeof(double) || type == typeof(int);
}
