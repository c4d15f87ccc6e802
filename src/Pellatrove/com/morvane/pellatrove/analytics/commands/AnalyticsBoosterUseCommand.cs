using injection;

namespace com.morvane.pellatrove.analytics.commands;

/// <summary>Reports the use of a booster.</summary>
[NotBuiltYet]
public class AnalyticsBoosterUseCommand : ICommand
{
    public virtual void execute()
    {
    }
}
