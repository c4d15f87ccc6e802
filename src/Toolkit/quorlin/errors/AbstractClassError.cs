using vantex.errors;

namespace quorlin.errors;

/// <summary>An operation of an abstract base class was called.</summary>
public class AbstractClassError(object? message = null, object? id = null) : Error(message, id);
