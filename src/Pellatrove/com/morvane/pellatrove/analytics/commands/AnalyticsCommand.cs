using injection;

namespace com.morvane.pellatrove.analytics.commands;

/// <summary>Answers an event with reports. What goes wrong in them is logged, and those who sent the event go on.</summary>
public abstract class AnalyticsCommand : ICommand
{
    public virtual void execute() => Analytics.safely(report);

    protected abstract void report();
}
