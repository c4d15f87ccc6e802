namespace vantex.errors;

/// <summary>An operation that is not possible here or now.</summary>
public class IllegalOperationError(object? inMessage = null, object? id = null) : Error(inMessage, id);
