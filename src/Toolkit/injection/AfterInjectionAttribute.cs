namespace injection;

/// <summary>Marks a method without arguments that runs once all fields are filled, the base class's first.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class AfterInjectionAttribute : Attribute;
