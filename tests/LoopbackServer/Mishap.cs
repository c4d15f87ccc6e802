namespace GameServer;

/// <summary>What goes wrong with one request.</summary>
public enum Mishap
{
    None,

    /// <summary>An error instead of all answers.</summary>
    Error,

    /// <summary>A page for people, as a proxy sends it.</summary>
    WebPage,

    /// <summary>The last call of the batch has no answer.</summary>
    OneTooFew,

    /// <summary>The answer lacks what was asked for.</summary>
    NoResponse,

    /// <summary>Status 500.</summary>
    Broken,
    Empty,

    /// <summary>No answer at all, until the game gives up.</summary>
    Silence,

    /// <summary>The connection breaks before anything is done, or after it.</summary>
    CutBefore,
    CutAfter,

    /// <summary>The answer waits for <see cref="Server.GoOn"/>.</summary>
    Late,

    // Nothing is wrong with these.
    AsMap,
    Packed,
}
