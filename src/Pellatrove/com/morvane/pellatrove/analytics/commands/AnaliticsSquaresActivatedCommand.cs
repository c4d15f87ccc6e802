using injection;

namespace com.morvane.pellatrove.analytics.commands;

/// <summary>Counts what the blasts of squares hit.</summary>
[NotBuiltYet]
public class AnaliticsSquaresActivatedCommand : ICommand
{
    public virtual void execute()
    {
    }
}
