using System.Reflection;
using System.Runtime.CompilerServices;
using System.Threading;

namespace Platform;

/// <summary>Compiles a program's methods while the player looks at the logo, so that later frames needn't stop for it.</summary>
/// <remarks>
/// The program comes with machine code, but without that of the library's generic types for its own structures. What Linq makes of
/// these isn't known here: a frame in which it is first used waits for the compiler, unless a loop does the same.
/// </remarks>
public static class EarlyCompiler
{
    const BindingFlags Own = BindingFlags.DeclaredOnly | BindingFlags.Instance | BindingFlags.Static
        | BindingFlags.Public | BindingFlags.NonPublic;

    /// <summary>Works on a thread of its own, and on a computer that can spare one.</summary>
    public static void Begin(params Assembly[] assemblies)
    {
        if (Environment.ProcessorCount > 1)
            new Thread(() => Compile(assemblies)) { IsBackground = true, Name = "early compiler" }.Start();
    }

    static void Compile(Assembly[] assemblies)
    {
        var types = assemblies.SelectMany(TypesOf).Where(static type => !type.ContainsGenericParameters).ToList();
        foreach (var type in types.SelectMany(UsedBy).Where(IsCompiledHere).Distinct().Concat(types))
            Compile(type);
    }

    /// <summary>What a program has besides its public classes is for developers, and would load libraries that players don't need.</summary>
    static IEnumerable<Type> TypesOf(Assembly assembly) => assembly == Assembly.GetEntryAssembly()
        ? assembly.GetExportedTypes().Where(static type => !type.IsNested).SelectMany(WithInner)
        : assembly.GetTypes();

    static IEnumerable<Type> WithInner(Type type) => type.GetNestedTypes(Own).SelectMany(WithInner).Prepend(type);

    static IEnumerable<Type> UsedBy(Type type)
    {
        foreach (var field in type.GetFields(Own))
            yield return field.FieldType;
        foreach (var method in type.GetMethods(Own))
        {
            foreach (var variable in method.GetMethodBody()?.LocalVariables ?? [])
                yield return variable.LocalType;
        }
    }

    /// <summary>Code for classes is shared, and comes with the library.</summary>
    static bool IsCompiledHere(Type type) =>
        type.IsConstructedGenericType && !type.ContainsGenericParameters && !type.IsInterface
        && Array.Exists(type.GenericTypeArguments, static argument => argument.IsValueType);

    static void Compile(Type type)
    {
        var arguments = Array.ConvertAll(type.GenericTypeArguments, static argument => argument.TypeHandle);
        foreach (var constructor in type.GetConstructors(Own & ~BindingFlags.Static))
            Compile(constructor, arguments);
        foreach (var method in type.GetMethods(Own))
            Compile(method, arguments);
    }

    static void Compile(MethodBase method, RuntimeTypeHandle[] arguments)
    {
        if (method.IsAbstract || method.ContainsGenericParameters)
            return;
        try
        {
            RuntimeHelpers.PrepareMethod(method.MethodHandle, arguments);
        }
        catch (Exception)
        {
            // Whoever calls the method learns the reason.
        }
    }
}
