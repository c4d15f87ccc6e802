using dorrel.console;
using pellatrove.misc;

namespace pellatrove.domain;

// What happens when the game can't go on.
public partial class Repository
{
    /// <param name="error">Whatever is known: an exception, an event or a text.</param>
    /// <param name="place">Where it happened.</param>
    /// <param name="apiNode">The failed call to the server, if it was one.</param>
    [NotBuiltYet]
    public virtual void errorGame(object? error, string? place, object? apiNode = null) =>
        Cc.error($"{TextForm.of(place)}: {TextForm.of(error)}");

    /// <summary>Starts the game again.</summary>
    [NotBuiltYet]
    public virtual void reloadPage() { }
}
