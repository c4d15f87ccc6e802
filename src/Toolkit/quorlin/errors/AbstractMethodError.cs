using vantex.errors;

namespace quorlin.errors;

/// <summary>An operation was called that a subclass must override.</summary>
public class AbstractMethodError(object? message = null, object? id = null) : Error(message, id);
