using System;
using System.Collections.Generic;
using System.Linq.Expressions;
using System.Reflection;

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
        var target = Expression.Parameter(typeof(object));
        var value = Expression.Parameter(typeof(double));
        var number = Expression.MakeMemberAccess(Expression.Convert(target, member.DeclaringType!), member);
        Type = number.Type;
        Expression rounded = Type == typeof(int) ? Expression.Call(typeof(Math), nameof(Math.Round), null, value) : value;
        Read = Expression.Lambda<Func<object, double>>(Expression.Convert(number, typeof(double)), target).Compile();
        Write = Expression.Lambda<Action<object, double>>(
            Expression.Assign(number, Expression.Convert(rounded, Type)), target, value).Compile();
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
