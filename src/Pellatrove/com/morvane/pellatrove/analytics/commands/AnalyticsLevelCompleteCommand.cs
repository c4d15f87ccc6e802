using injection;

namespace com.morvane.pellatrove.analytics.commands;

/// <summary>Reports a level won.</summary>
[NotBuiltYet]
public class AnalyticsLevelCompleteCommand : ICommand
{
    public virtual void execute()
    {
    }
}
