namespace injection;

/// <summary>How an injector serves a type.</summary>
public enum MappingKind
{
    None,

    /// <summary>One object, built on first request by the injector that holds the mapping.</summary>
    OneObject,

    /// <summary>A new object for each request, built by the injector that was asked.</summary>
    NewObject,

    /// <summary>An object that somebody else made.</summary>
    Value,
}
