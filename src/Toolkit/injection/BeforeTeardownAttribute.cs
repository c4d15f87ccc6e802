namespace injection;

/// <summary>
/// Marks a method without arguments that runs when the injector that injected the object is torn down.
/// It must bear a second call: some owners also call it themselves.
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class BeforeTeardownAttribute : Attribute;
