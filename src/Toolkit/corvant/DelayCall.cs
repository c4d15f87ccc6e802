namespace corvant;

/// <summary>The target of every delayed call's tween.</summary>
public sealed class DelayCall;
