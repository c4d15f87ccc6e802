using injection;

namespace com.morvane.pellatrove.analytics.commands;

/// <summary>Reports a level left.</summary>
[NotBuiltYet]
public class AnalyticsLevelCloseCommand : ICommand
{
    public virtual void execute()
    {
    }
}
