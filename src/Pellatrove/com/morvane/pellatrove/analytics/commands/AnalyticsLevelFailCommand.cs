using injection;

namespace com.morvane.pellatrove.analytics.commands;

/// <summary>Reports a level lost.</summary>
[NotBuiltYet]
public class AnalyticsLevelFailCommand : ICommand
{
    public virtual void execute()
    {
    }
}
