using injection;

namespace com.morvane.pellatrove.analytics.commands;

/// <summary>Reports a level begun.</summary>
[NotBuiltYet]
public class AnalyticsLevelStartCommand : ICommand
{
    public virtual void execute()
    {
    }
}
