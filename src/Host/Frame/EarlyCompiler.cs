using System;
using System.Reflection;
using System.Runtime.CompilerServices;
using System.Threading;

namespace Platform;

/// <summary>Compiles a program's methods while the player looks at the logo, so that later frames needn't stop for it.</summary>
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
        foreach (var assembly in assemblies)
        {
            foreach (var type in assembly.GetTypes())
            {
                if (type.ContainsGenericParameters)
                    continue;
                foreach (var constructor in type.GetConstructors(Own & ~BindingFlags.Static))
                    Compile(constructor);
                foreach (var method in type.GetMethods(Own))
                    Compile(method);
            }
        }
    }

    static void Compile(MethodBase method)
    {
        if (method.IsAbstract || method.ContainsGenericParameters)
            return;
        try
        {
            RuntimeHelpers.PrepareMethod(method.MethodHandle);
        }
        catch (Exception)
        {
            // Whoever calls the method learns the reason.
        }
    }
}
