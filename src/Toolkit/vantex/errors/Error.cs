using System.Globalization;

namespace vantex.errors;

/// <summary>A programming error: an abstract operation called, a bad argument, a singleton built twice.</summary>
public class Error : Exception
{
    public object? errorID;
    public object? message;
    public object? name;

    /// <param name="id">Not kept: <see cref="errorID"/> stays empty.</param>
    public Error(object? inMessage = null, object? id = null) => message = inMessage;

    public override string Message => toString() ?? "";

    /// <summary>Empty until the error is thrown.</summary>
    public virtual string getStackTrace() => StackTrace ?? "";

    public virtual string? toString() => message is null ? null : Convert.ToString(message, CultureInfo.InvariantCulture);

    public override string ToString() => Message;
}
