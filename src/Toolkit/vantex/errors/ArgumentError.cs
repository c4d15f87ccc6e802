namespace vantex.errors;

/// <summary>An argument that an operation can't work with.</summary>
public class ArgumentError(object? inMessage = null, object? id = null) : Error(inMessage, id);
