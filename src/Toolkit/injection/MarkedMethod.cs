using System.Reflection;

namespace injection;

/// <summary>A method that the injector calls.</summary>
/// <param name="Definition">Where its name came up first: the same for all that override it.</param>
readonly record struct MarkedMethod(MethodInfo Definition, MethodInvoker Invoker);
