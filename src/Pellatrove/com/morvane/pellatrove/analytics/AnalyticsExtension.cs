using injection;

namespace com.morvane.pellatrove.analytics;

/// <summary>Binds events of the whole application to reports.</summary>
[NotBuiltYet]
public class AnalyticsExtension : IExtension
{
    public virtual void extend(IContext context)
    {
    }
}
