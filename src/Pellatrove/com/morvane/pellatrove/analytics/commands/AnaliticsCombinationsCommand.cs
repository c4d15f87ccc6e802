using injection;

namespace com.morvane.pellatrove.analytics.commands;

/// <summary>Counts what the player's moves make.</summary>
[NotBuiltYet]
public class AnaliticsCombinationsCommand : ICommand
{
    public virtual void execute()
    {
    }
}
